using SkiaSharp;

namespace SlimeFarm;

/// <summary>One line of text that no longer holds, with a stroke through it.</summary>
public sealed class StruckText : Text
{
    static readonly SKPaint Stroke = new() { IsAntialias = true, StrokeWidth = 2 };

    protected override void Draw(SKCanvas canvas)
    {
        base.Draw(canvas);
        Stroke.ColorF = Color.Fade(Alpha);
        canvas.DrawLine(-2, Size.Y / 2, Size.X + 2, Size.Y / 2, Stroke);
    }
}
