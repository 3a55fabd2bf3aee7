using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>Draws pictures into boxes on a canvas, for the stage and the interface alike.</summary>
public static class SpritePainter
{
    const float Invisible = 0.002f;

    static readonly SKSamplingOptions Exact = new(SKFilterMode.Nearest);
    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);
    static readonly SKPaint Solid = new() { BlendMode = SKBlendMode.Src };

    /// <summary>The picture as the system wants it, for the pointer or an icon: BGRA, not premultiplied.</summary>
    public static SKBitmap Paint(Sprite sprite, float scale)
    {
        var info = new SKImageInfo(
            (int)MathF.Ceiling(sprite.Size.Width * scale), (int)MathF.Ceiling(sprite.Size.Height * scale), SKColorType.Bgra8888);
        using var surface = SKSurface.Create(info);
        Draw(surface.Canvas, sprite, new SKRect(0, 0, info.Width, info.Height));
        var picture = new SKBitmap(info.WithAlphaType(SKAlphaType.Unpremul));
        surface.ReadPixels(picture.Info, picture.GetPixels(), picture.RowBytes, 0, 0);
        return picture;
    }

    /// <summary>Stretches the whole picture into the box.</summary>
    public static void Draw(SKCanvas canvas, Sprite sprite, SKRect box, SKPaint? paint = null) =>
        Draw(canvas, sprite, box, new Ink(paint));

    internal static void Draw(SKCanvas canvas, Sprite sprite, SKRect box, in Ink ink) =>
        DrawPart(canvas, sprite, SKRect.Create(sprite.Size.Width, sprite.Size.Height), box, ink);

    /// <summary>Repeats the picture from the lower left corner of the box on; tiles are cut off at its edges.</summary>
    /// <param name="canvas">What to draw on.</param>
    /// <param name="sprite">The tile.</param>
    /// <param name="box">What to fill.</param>
    /// <param name="scale">Canvas units per picture pixel.</param>
    /// <param name="offset">Moves the tiles to the left and down, in tiles; any value will do.</param>
    /// <param name="ink">Alpha and colours.</param>
    internal static void DrawTiled(SKCanvas canvas, Sprite sprite, SKRect box, float scale, Vector2 offset, in Ink ink)
    {
        var (width, height) = (sprite.Size.Width * scale, sprite.Size.Height * scale);
        var left = box.Left - (offset.X - MathF.Floor(offset.X)) * width;
        var bottom = box.Bottom + (offset.Y - MathF.Floor(offset.Y)) * height;
        var isMoving = ink.IsMoving || offset != default || MathF.Abs(ToWhole(width * Size(canvas.TotalMatrix))) > 0.01f;
        for (var y = bottom; y > box.Top; y -= height)
        {
            for (var x = left; x < box.Right; x += width)
            {
                var seen = SKRect.Intersect(new SKRect(x, y - height, x + width, y), box);
                var part = SKRect.Create((seen.Left - x) / scale, (seen.Top - y + height) / scale, seen.Width / scale, seen.Height / scale);
                DrawPart(canvas, sprite, part, seen, ink with { IsMoving = isMoving }, scale);
            }
        }
    }

    /// <summary>Stretches the picture into the box; its borders keep their size: so many canvas units per picture pixel.</summary>
    internal static void DrawSliced(SKCanvas canvas, Sprite sprite, SKRect box, float scale, in Ink ink)
    {
        var border = sprite.Border;
        scale = Math.Min(
            scale, Math.Min(box.Width / Math.Max(1, border.Left + border.Right), box.Height / Math.Max(1, border.Top + border.Bottom)));
        ReadOnlySpan<float> fromX = [0, border.Left, sprite.Size.Width - border.Right, sprite.Size.Width];
        ReadOnlySpan<float> fromY = [0, border.Top, sprite.Size.Height - border.Bottom, sprite.Size.Height];
        ReadOnlySpan<float> toX = [box.Left, box.Left + border.Left * scale, box.Right - border.Right * scale, box.Right];
        ReadOnlySpan<float> toY = [box.Top, box.Top + border.Top * scale, box.Bottom - border.Bottom * scale, box.Bottom];
        for (var i = 0; i < 9; i++)
        {
            var (x, y) = (i % 3, i / 3);
            var part = new SKRect(fromX[x], fromY[y], fromX[x + 1], fromY[y + 1]);
            DrawPart(canvas, sprite, part, new SKRect(toX[x], toY[y], toX[x + 1], toY[y + 1]), ink with { IsMoving = true }, scale);
        }
    }

    /// <summary>Stretches a part of the picture into a box.</summary>
    /// <param name="canvas">What to draw on.</param>
    /// <param name="sprite">The picture.</param>
    /// <param name="part">In picture pixels.</param>
    /// <param name="box">Where it goes.</param>
    /// <param name="ink">Alpha and colours.</param>
    /// <param name="scale">Canvas units per picture pixel, where they are not those of this part.</param>
    internal static void DrawPart(SKCanvas canvas, Sprite sprite, SKRect part, SKRect box, in Ink ink, float scale = 0)
    {
        var seen = SKRect.Intersect(part, sprite.Visible);
        if (seen.IsEmpty)
            return;
        var (scaleX, scaleY) = (box.Width / part.Width, box.Height / part.Height);
        var to = SKRect.Create(
            box.Left + (seen.Left - part.Left) * scaleX, box.Top + (seen.Top - part.Top) * scaleY,
            seen.Width * scaleX, seen.Height * scaleY);
        var matrix = canvas.TotalMatrix;
        var size = Size(matrix) * (scale > 0 ? scale : Math.Max(scaleX, scaleY));
        if (size < Invisible)
            return; // things grow from size 0
        if (sprite.Loose != null)
        {
            // players bring pixel art, which stays crisp when it is enlarged
            if (sprite.Loose.Use() is { } loose)
                canvas.DrawImage(ink.Dye(loose), seen, to, size >= 1 ? Exact : Smooth, ink.Paint);
            return;
        }
        var copy = sprite.Pixels.At(size, ink.IsMoving);
        var from = SKRect.Create(
            (seen.Left - sprite.Visible.Left) * copy.Scale, (seen.Top - sprite.Visible.Top) * copy.Scale,
            seen.Width * copy.Scale, seen.Height * copy.Scale);
        var isExact = !ink.IsMoving && TrySnap(matrix, from, ref to);
        var image = ink.Dye(copy.Image);
        if (isExact && ink.Paint == null && copy.FirstSolidRow < from.Bottom)
            DrawSolid(canvas, image, copy.FirstSolidRow, from, to);
        else
            canvas.DrawImage(image, from, to, isExact ? Exact : Smooth, ink.Paint);
    }

    /// <summary>Draws pixel by pixel, and mixes nothing from the row on where nothing shows through: scenery covers much.</summary>
    static void DrawSolid(SKCanvas canvas, SKImage image, int firstSolidRow, SKRect from, SKRect to)
    {
        var (x, y) = (to.Width / from.Width, to.Height / from.Height);
        var whole = SKRect.Create(to.Left - from.Left * x, to.Top - from.Top * y, image.Width * x, image.Height * y);
        var border = Math.Clamp(whole.Top + firstSolidRow * y, to.Top, to.Bottom);
        DrawWithin(canvas, to with { Bottom = border }, image, whole, null);
        DrawWithin(canvas, to with { Top = border }, image, whole, Solid);
    }

    /// <summary>Without a graphics card a whole picture that is cut off is many times quicker than a part of it.</summary>
    static void DrawWithin(SKCanvas canvas, SKRect edges, SKImage image, SKRect whole, SKPaint? paint)
    {
        if (edges.Height <= 0)
            return;
        canvas.Save();
        canvas.ClipRect(edges);
        canvas.DrawImage(image, whole, Exact, paint);
        canvas.Restore();
    }

    static float Size(in SKMatrix matrix) =>
        MathF.Sqrt(Math.Max(
            matrix.ScaleX * matrix.ScaleX + matrix.SkewY * matrix.SkewY, matrix.ScaleY * matrix.ScaleY + matrix.SkewX * matrix.SkewX));

    /// <summary>Moves a picture that is drawn pixel by pixel onto the screen's pixels: sharper, and quicker too.</summary>
    static bool TrySnap(in SKMatrix matrix, SKRect from, ref SKRect to)
    {
        if (matrix.SkewX != 0 || matrix.SkewY != 0)
            return false;
        var x = matrix.ScaleX * to.Width / from.Width;
        var y = matrix.ScaleY * to.Height / from.Height;
        if (!IsOne(x) || !IsOne(y))
            return false;
        to.Offset(
            ToWhole(matrix.ScaleX * to.Left + matrix.TransX - x * from.Left) / matrix.ScaleX,
            ToWhole(matrix.ScaleY * to.Top + matrix.TransY - y * from.Top) / matrix.ScaleY);
        return true;
    }

    static bool IsOne(float scale) => MathF.Abs(MathF.Abs(scale) - 1) < 1e-3f;

    /// <summary>Halves always go the same way, whatever error they carry: tiles that lie between two pixels must not part.</summary>
    static float ToWhole(float value) => MathF.Floor(value + 0.51f) - value;
}
