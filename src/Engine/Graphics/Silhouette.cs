using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>
/// The shape around or inside a picture that outlines and glows are made of. Drawn once, then kept without a colour of its own: a glow may
/// change its colour in every frame.
/// </summary>
sealed class Silhouette
{
    /// <summary>Mask pixels per picture pixel.</summary>
    const float Scale = 0.5f;

    /// <summary>They are kept like lines of a width that no line has.</summary>
    const int RingKey = -1, RimKey = -2;

    static readonly Dictionary<(Sprite Sprite, int Width), Silhouette> Known = [];

    /// <summary>Glows that change pass the same colours again and again.</summary>
    static readonly Dictionary<SKColor, SKColorFilter> Dyes = [];
    static readonly SKPaint Colored = new();
    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    readonly SKImage _shape;
    readonly SKRect _place;
    readonly SKSizeI _size;

    Silhouette(Sprite sprite, float margin, Action<SKCanvas> draw)
    {
        _size = sprite.Size;
        _place = sprite.Visible;
        _place.Inflate(margin, margin);
        var size = new SKSizeI((int)MathF.Ceiling(_place.Width * Scale), (int)MathF.Ceiling(_place.Height * Scale));
        _place.Size = new SKSize(size.Width / Scale, size.Height / Scale);
        using var surface = SKSurface.Create(PixelMath.Info(size.Width, size.Height));
        surface.Canvas.Scale(Scale);
        surface.Canvas.Translate(-_place.Left, -_place.Top);
        draw(surface.Canvas);
        _shape = surface.Snapshot();
    }

    /// <summary>A firm line around the picture, in whole picture pixels: else one that swells would leave a shape in every frame.</summary>
    public static Silhouette Line(Sprite sprite, int width) => Get(sprite, width, static (s, w) => new Silhouette(s, w + 2, canvas =>
    {
        for (var i = 0; i < 16; i++)
        {
            var (y, x) = MathF.SinCos(i * MathF.Tau / 16);
            SpritePainter.Draw(canvas, s, Whole(s, x * w, y * w));
        }
    }));

    /// <summary>A wide ring of light behind the picture that fades outwards.</summary>
    public static Silhouette Ring(Sprite sprite) => Get(sprite, RingKey, static (s, _) => new Silhouette(s, 32, canvas =>
    {
        using var blur = SKImageFilter.CreateBlur(10, 10);
        using var paint = new SKPaint { ImageFilter = blur };
        for (var i = 0; i < 3; i++)
            SpritePainter.Draw(canvas, s, Whole(s), paint);
    }));

    /// <summary>A ring of light inside the edge of the picture that fades towards its middle.</summary>
    public static Silhouette Rim(Sprite sprite) => Get(sprite, RimKey, static (s, _) => new Silhouette(s, 0, canvas =>
    {
        using var blur = SKImageFilter.CreateBlur(12, 12);
        using var paint = new SKPaint { ImageFilter = blur, BlendMode = SKBlendMode.DstOut };
        SpritePainter.Draw(canvas, s, Whole(s));
        SpritePainter.Draw(canvas, s, Whole(s), paint);
    }));

    /// <summary>Draws the shape around the picture that fills <paramref name="box"/>.</summary>
    public void Draw(SKCanvas canvas, SKRect box, Color color, float alpha)
    {
        var (x, y) = (box.Width / _size.Width, box.Height / _size.Height);
        var place = new SKRect(
            box.Left + _place.Left * x, box.Top + _place.Top * y, box.Left + _place.Right * x, box.Top + _place.Bottom * y);
        (Colored.ColorFilter, Colored.ColorF) = (Dye(color with { A = 1 }), Color.White.Fade(color.A * alpha));
        canvas.DrawImage(_shape, place, Smooth, Colored);
    }

    /// <summary>They hold the pictures of the last start.</summary>
    internal static void Reset() => Known.Clear();

    static SKColorFilter Dye(SKColor color)
    {
        if (!Dyes.TryGetValue(color, out var dye))
            Dyes[color] = dye = SKColorFilter.CreateBlendMode(color, SKBlendMode.SrcIn);
        return dye;
    }

    static SKRect Whole(Sprite sprite, float x = 0, float y = 0) => SKRect.Create(x, y, sprite.Size.Width, sprite.Size.Height);

    static Silhouette Get(Sprite sprite, int width, Func<Sprite, int, Silhouette> make)
    {
        if (!Known.TryGetValue((sprite, width), out var known))
            Known[(sprite, width)] = known = make(sprite, width);
        return known;
    }
}
