using SkiaSharp;

namespace SlimeFarm;

/// <summary>The keyboard's ring around what has no body of its own: white, then dark, and hollow.</summary>
static class FocusRing
{
    const float Width = 4;

    static readonly SKPaint Light = Brush.Stroke(Theme.White, Width), Dark = Brush.Stroke(Theme.Ink, 2 * Width);

    public static void Draw(SKCanvas canvas, Vector2 size, float corner)
    {
        var box = new SKRect(0, 0, size.X, size.Y);
        canvas.DrawRoundRect(Brush.Inset(box, -Width), corner + Width, corner + Width, Dark);
        canvas.DrawRoundRect(Brush.Inset(box, -Width / 2), corner + Width / 2, corner + Width / 2, Light);
    }
}
