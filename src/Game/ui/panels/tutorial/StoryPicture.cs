using SkiaSharp;

namespace SlimeFarm;

/// <summary>A picture of a storybook, with round corners.</summary>
public sealed class StoryPicture : Image
{
    /// <summary>Every picture of a story is drawn in this size.</summary>
    public static readonly Vector2 Native = new(960, 540);

    readonly SKRoundRect _page;

    public StoryPicture(float width = 960)
    {
        Size = Native * (width / Native.X);
        _page = new SKRoundRect(new SKRect(0, 0, Width, Height), Theme.WellCorner);
    }

    protected override void Draw(SKCanvas canvas)
    {
        canvas.ClipRoundRect(_page, antialias: true);
        base.Draw(canvas);
    }
}
