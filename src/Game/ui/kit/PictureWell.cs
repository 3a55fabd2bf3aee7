using SkiaSharp;

namespace SlimeFarm;

/// <summary>A window from sky to meadow behind the picture of a thing.</summary>
public sealed class PictureWell : Control
{
    readonly Image _image;

    public PictureWell(string? picture = null)
    {
        _image = Add(new Image(picture) { Anchors = Anchors.Fill, Margin = 4 });
    }

    public Sprite? Picture
    {
        get => _image.Sprite;
        set => _image.Sprite = value;
    }

    protected override void Draw(SKCanvas canvas) => CachedDrawing.Draw(canvas, new Shape(Size), new SKRect(0, 0, Size.X, Size.Y), Paint);

    static void Paint(SKCanvas canvas, Shape shape)
    {
        var box = new SKRect(0, 0, shape.Size.X, shape.Size.Y);
        Brush.Box(canvas, box, Theme.WellCorner, Theme.Well.Over(box));
    }

    readonly record struct Shape(Vector2 Size);
}
