using SkiaSharp;

namespace SlimeFarm;

/// <summary>A window with round corners onto pictures, with a little sky behind them.</summary>
public class RoundedView : Control
{
    readonly SKRoundRect _inside = new();

    public RoundedView() => Children.Add(new Well { Anchors = Anchors.Fill });

    protected override void Draw(SKCanvas canvas)
    {
        _inside.SetRect(SKRect.Create(Size.X, Size.Y), Theme.WellCorner, Theme.WellCorner);
        canvas.ClipRoundRect(_inside, antialias: true);
    }
}
