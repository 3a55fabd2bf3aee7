using SkiaSharp;

namespace SlimeFarm;

/// <summary>Paints the milk sheets behind panels and dialogs.</summary>
static class Sheet
{
    const float Room = 124;
    const float Rim = 4;

    /// <summary>The cap's drips: where they begin (from the right if negative), how wide and how long they are.</summary>
    static readonly (float X, float Width, float Length)[] Drips =
        [(26, 40, 16), (72, 60, 32), (138, 38, 14), (-126, 36, 13), (-82, 52, 26)];

    /// <param name="canvas">What to draw on.</param>
    /// <param name="size">Of the whole sheet.</param>
    /// <param name="cap">Height of the cap; 0 for none.</param>
    public static void Draw(SKCanvas canvas, Vector2 size, float cap = 0) =>
        CachedDrawing.Draw(canvas, new Shape(size, cap), new SKRect(-Room, -Room, size.X + Room, size.Y + Room), Paint);

    /// <summary>The milk's colour where something lies on a sheet.</summary>
    public static SKColor ColorBehind(Control control)
    {
        var (sheet, y) = (control, control.Size.Y / 2);
        for (; sheet is not (MilkPanel or DialogFrame) && sheet.Parent is { } parent; sheet = parent)
            y += sheet.Place.Y;
        return Theme.Milk.At((y - Rim) / (sheet.Size.Y - 2 * Rim));
    }

    /// <summary>A low sheet that lies over the farm: its corners are round, its shadow is light.</summary>
    public static void DrawStrip(SKCanvas canvas, Vector2 size) =>
        CachedDrawing.Draw(canvas, new Strip(size), new SKRect(-Room, -Room, size.X + Room, size.Y + Room), PaintStrip);

    static void PaintStrip(SKCanvas canvas, Strip strip)
    {
        var box = new SKRect(0, 0, strip.Size.X, strip.Size.Y);
        var corner = Math.Min(strip.Size.Y / 2, 26);
        Brush.Shadow(canvas, box, corner, 8, 12, 0.28f);
        Brush.Box(canvas, box, corner, Brush.Fill(Theme.Outline));
        var body = Brush.Inset(box, Rim);
        Brush.Box(canvas, body, corner - Rim, Theme.Milk);
    }

    static void Paint(SKCanvas canvas, Shape shape)
    {
        var box = new SKRect(0, 0, shape.Size.X, shape.Size.Y);
        var corner = Theme.PanelCorner;
        canvas.Save();
        canvas.ClipRect(Brush.Inset(box, corner), SKClipOperation.Difference); // the milk covers the middle, which would take longest
        Brush.Shadow(canvas, box, corner, 26, 32, 0.36f);
        Brush.Shadow(canvas, box, corner, 5, 6, 0.25f);
        Brush.Box(canvas, box, corner, Brush.Fill(Theme.Outline));
        canvas.Restore();
        var body = Brush.Inset(box, Rim);
        Brush.Box(canvas, body, corner - Rim, Theme.Milk);
        if (shape.Cap <= 0)
            return;
        canvas.Save();
        using (var inside = new SKRoundRect(body, corner - Rim))
            canvas.ClipRoundRect(inside, antialias: true);
        PaintCap(canvas, body, shape.Cap);
        canvas.Restore();
        Brush.Gloss(canvas, body, corner - Rim, 74, 6, 0.95f);
        Brush.Box(canvas, Brush.Inset(box, Rim / 2), corner - Rim / 2, Brush.Stroke(Theme.Outline, Rim));
    }

    static void PaintCap(SKCanvas canvas, SKRect body, float height)
    {
        using var edge = Edge(body, body.Top + height);
        using var shade = Brush.Fill(Theme.Outline.Fade(0.16f));
        canvas.Translate(0, 7);
        canvas.DrawPath(edge, shade);
        canvas.Translate(0, -7);
        using var fill = Theme.Cap.Over(new SKRect(body.Left, body.Top, body.Right, body.Top + height + 30));
        canvas.DrawPath(edge, fill);
        using var line = Brush.Stroke(Theme.CapEdge, 3.5f);
        canvas.DrawPath(edge, line);
    }

    /// <summary>The cap's outline: straight, but for the drips, which keep their places at both ends.</summary>
    static SKPath Edge(SKRect body, float y)
    {
        const float outside = 6;
        using var path = new SKPathBuilder();
        path.MoveTo(body.Right + outside, body.Top - outside);
        path.LineTo(body.Left - outside, body.Top - outside);
        path.LineTo(body.Left - outside, y);
        foreach (var (from, width, length) in Drips)
        {
            var x = from < 0 ? body.Right + from : body.Left + from;
            path.LineTo(x, y);
            path.CubicTo(x + width * 0.18f, y, x + width * 0.12f, y + length, x + width / 2, y + length);
            path.CubicTo(x + width * 0.88f, y + length, x + width * 0.82f, y, x + width, y);
        }
        path.LineTo(body.Right + outside, y);
        path.Close();
        return path.Detach();
    }

    readonly record struct Shape(Vector2 Size, float Cap);

    readonly record struct Strip(Vector2 Size);
}
