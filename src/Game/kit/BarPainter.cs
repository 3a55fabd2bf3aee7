using SkiaSharp;

namespace SlimeFarm;

/// <summary>Paints tracks that are filled from the left: bars and sliders.</summary>
static class BarPainter
{
    const float Rim = 2.5f;

    public static void Draw(SKCanvas canvas, SKRect box, float value)
    {
        var size = new Vector2(box.Width, box.Height);
        canvas.Save();
        canvas.Translate(box.Left, box.Top);
        CachedDrawing.Draw(canvas, new Shape(size, IsFill: false), new SKRect(0, 0, size.X, size.Y), Paint);
        if (value > 0)
            DrawFill(canvas, size, Math.Clamp(value, 0, 1));
        canvas.Restore();
    }

    /// <summary>The full bar is one picture: its left part is drawn where it is, its round end where the value ends.</summary>
    static void DrawFill(SKCanvas canvas, Vector2 size, float value)
    {
        var round = size.Y / 2;
        var end = Math.Max(size.Y, Rim + (size.X - 2 * Rim) * value);
        DrawPart(canvas, size, 0, end - round, 0);
        DrawPart(canvas, size, end - round, end, end + Rim - size.X);
    }

    static void DrawPart(SKCanvas canvas, Vector2 size, float from, float to, float shift)
    {
        canvas.Save();
        canvas.ClipRect(new SKRect(from, 0, to, size.Y));
        canvas.Translate(shift, 0);
        CachedDrawing.Draw(canvas, new Shape(size, IsFill: true), new SKRect(0, 0, size.X, size.Y), Paint);
        canvas.Restore();
    }

    static void Paint(SKCanvas canvas, Shape shape)
    {
        var box = new SKRect(0, 0, shape.Size.X, shape.Size.Y);
        var inside = Brush.Inset(box, Rim);
        if (!shape.IsFill)
        {
            Brush.Box(canvas, box, box.Height / 2, Brush.Fill(Theme.TrackEdge));
            Brush.Box(canvas, inside, inside.Height / 2, Brush.Fill(Theme.Empty));
            return;
        }
        Brush.Box(canvas, inside, inside.Height / 2, Theme.BarFill.Over(inside));
        if (box.Height < 16)
            return;
        using var gloss = Brush.Stroke(Theme.White.Fade(0.75f), 3);
        var y = inside.Top + inside.Height * 0.28f;
        canvas.DrawLine(inside.Left + box.Height / 2, y, inside.Right - box.Height / 2, y, gloss);
    }

    readonly record struct Shape(Vector2 Size, bool IsFill);
}
