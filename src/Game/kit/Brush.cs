using SkiaSharp;

namespace SlimeFarm;

/// <summary>The strokes that all materials are made of. They draw once, into cached pictures, and may therefore make paints.</summary>
static class Brush
{
    public static SKPaint Fill(Color color) => new() { IsAntialias = true, ColorF = color };

    public static SKPaint Stroke(Color color, float width) => new()
    {
        IsAntialias = true,
        ColorF = color,
        IsStroke = true,
        StrokeWidth = width,
        StrokeCap = SKStrokeCap.Round,
        StrokeJoin = SKStrokeJoin.Round,
    };

    public static SKRect Inset(SKRect box, float by) => SKRect.Inflate(box, -by, -by);

    /// <summary>A rounded box; the paint is used up.</summary>
    public static void Box(SKCanvas canvas, SKRect box, float corner, SKPaint paint)
    {
        canvas.DrawRoundRect(box, corner, corner, paint);
        paint.Dispose();
    }

    /// <summary>
    /// The same for a large box, in a fraction of the time: a gradient is the same all the way across, so that a narrow strip of it does.
    /// </summary>
    public static void Box(SKCanvas canvas, SKRect box, float corner, Gradient gradient)
    {
        const int width = 64; // the pattern of the dithering repeats in it
        canvas.Save();
        using (var inside = new SKRoundRect(box, corner))
            canvas.ClipRoundRect(inside, antialias: true);
        var pixels = SKRectI.Ceiling(canvas.TotalMatrix.MapRect(box), outwards: true);
        canvas.ResetMatrix();
        using var surface = SKSurface.Create(new SKImageInfo(width, Math.Max(1, pixels.Height)));
        using (var paint = gradient.Over(new SKRect(0, 0, width, pixels.Height)))
            surface.Canvas.DrawPaint(paint);
        using var strip = surface.Snapshot();
        for (var x = pixels.Left; x < pixels.Right; x += width)
            canvas.DrawImage(strip, x, pixels.Top, SKSamplingOptions.Default);
        canvas.Restore();
    }

    public static void Shadow(SKCanvas canvas, SKRect box, float corner, float down, float blur, float strength)
    {
        using var paint = Fill(Theme.Shadow.Fade(strength));
        using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        paint.MaskFilter = soft;
        box.Offset(0, down);
        canvas.DrawRoundRect(box, corner, corner, paint);
    }

    /// <summary>Shows where the keyboard is: white, then dark, outside of a thing's outline.</summary>
    public static void Ring(SKCanvas canvas, SKRect box, float corner)
    {
        Box(canvas, Inset(box, -8), corner + 8, Fill(Theme.Ink));
        Box(canvas, Inset(box, -4), corner + 4, Fill(Theme.White));
    }

    /// <summary>The white comma that follows the upper left corner, and the dot after it.</summary>
    public static void Gloss(SKCanvas canvas, SKRect box, float corner, float length, float width, float strength)
    {
        var inset = width * 1.9f;
        var bend = Math.Max(corner - inset, 3);
        var (left, top) = (box.Left + inset, box.Top + inset);
        using var builder = new SKPathBuilder();
        builder.MoveTo(left + bend * 0.1f, top + bend * 0.82f);
        builder.QuadTo(left + bend * 0.22f, top + bend * 0.06f, left + bend, top);
        if (length > bend)
            builder.LineTo(left + length, top);
        using var comma = builder.Detach();
        using var line = Stroke(Theme.White.Fade(strength), width);
        canvas.DrawPath(comma, line);
        using var dot = Fill(Theme.White.Fade(strength));
        canvas.DrawCircle(left + Math.Max(length, bend) + width * 2.1f, top, width / 2, dot);
    }
}
