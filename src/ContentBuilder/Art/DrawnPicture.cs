using SkiaSharp;

namespace SlimeFarm.ContentBuilder;

/// <summary>A picture as pixels, with everything that the game wants to know about it.</summary>
sealed class DrawnPicture : IDisposable
{
    /// <summary>Fainter pixels do not count as part of the thing (alpha 0.01).</summary>
    const byte Faint = 3;

    readonly string _key;
    readonly Drawing _drawing;
    readonly ArtFolder _settings;
    readonly SKBitmap _pixels;
    readonly SKRectI _opaque;
    readonly SKRectI _visible;

    public DrawnPicture(string key, Drawing drawing, ArtFolder settings)
    {
        (_key, _drawing, _settings) = (key, drawing, settings);
        _pixels = drawing.Render(settings.Scale);
        _opaque = FindOpaque(_pixels);
        _visible = settings.Trim ? Widen(_opaque) : _pixels.Info.Rect;
    }

    public void Dispose() => _pixels.Dispose();

    public byte[] Pack()
    {
        using var part = new SKBitmap(new SKImageInfo(_visible.Width, _visible.Height, PackedPixels.Format, SKAlphaType.Premul));
        using var all = _pixels.PeekPixels();
        all.ReadPixels(part.Info, part.GetPixels(), part.RowBytes, _visible.Left, _visible.Top);
        return PackedPixels.Pack(part.GetPixelSpan());
    }

    public Sprite ToSprite()
    {
        var scale = _settings.Scale;
        var footprint = _drawing.Footprint;
        var border = _drawing.Border;
        return new Sprite
        {
            Key = _key,
            Size = _pixels.Info.Size,
            Visible = _visible,
            Pivot = footprint is { } line
                ? (line.From + line.To) / 2 * scale
                : new Vector2(_settings.Pivot[0] * _pixels.Width, _settings.Pivot[1] * _pixels.Height),
            PixelsPerUnit = _settings.PixelsPerUnit,
            Footprint = footprint is { } ground ? (ground.To - ground.From).Length() * scale : 0,
            Opaque = _opaque,
            Border = border.Length == 4
                ? SKRectI.Round(new SKRect(border[0] * scale, border[1] * scale, border[2] * scale, border[3] * scale)) : default,
            Anchors = _drawing.Anchors.ToDictionary(a => a.Name, a => new Anchor(a.Point * scale, a.Radius * scale)),
        };
    }

    SKRectI Widen(SKRectI rect) => SKRectI.Intersect(SKRectI.Inflate(rect, 1, 1), _pixels.Info.Rect);

    static SKRectI FindOpaque(SKBitmap pixels)
    {
        var bytes = pixels.GetPixelSpan();
        var (left, top, right, bottom) = (pixels.Width, pixels.Height, 0, 0);
        for (var y = 0; y < pixels.Height; y++)
        {
            var row = bytes.Slice(y * pixels.RowBytes, pixels.Width * 4);
            for (var x = 0; x < pixels.Width; x++)
            {
                if (row[x * 4 + 3] < Faint)
                    continue;
                left = Math.Min(left, x);
                right = Math.Max(right, x + 1);
                top = Math.Min(top, y);
                bottom = y + 1;
            }
        }
        return right == 0 ? new SKRectI(0, 0, 1, 1) : new SKRectI(left, top, right, bottom);
    }
}
