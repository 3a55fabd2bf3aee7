using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>A round spot of one colour that fades from its middle to its rim: shadows and small lights.</summary>
sealed unsafe class SoftDot
{
    const int Size = 64, Shades = 8;

    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);
    static readonly Dictionary<Color, SoftDot> Sparks = [];

    readonly SKImage _picture;

    /// <summary>Draws the spot once; <paramref name="alphaAt"/> is asked for distances from 0, the middle, to 1, the rim.</summary>
    public SoftDot(Color color, Func<float, float> alphaAt)
    {
        using var pixels = new SKBitmap(PixelMath.Info(Size, Size));
        var to = (uint*)pixels.GetPixels();
        var full = Vector4.Clamp(new Vector4(color.B, color.G, color.R, 1), Vector4.Zero, Vector4.One) * color.A * 255;
        for (var y = 0; y < Size; y++)
        {
            for (var x = 0; x < Size; x++)
            {
                var distance = (new Vector2(x + 0.5f, y + 0.5f) / (Size / 2f) - Vector2.One).Length();
                *to++ = PixelMath.Pack(full * alphaAt(Math.Min(1, distance)));
            }
        }
        pixels.SetImmutable();
        _picture = SKImage.FromBitmap(pixels);
    }

    /// <summary>A small light; all of nearly one colour share a picture, or fireworks would fill the memory.</summary>
    public static SoftDot Spark(Color color)
    {
        color = new Color(
            MathF.Round(color.R * Shades) / Shades, MathF.Round(color.G * Shades) / Shades, MathF.Round(color.B * Shades) / Shades);
        if (!Sparks.TryGetValue(color, out var spark))
            Sparks[color] = spark = new SoftDot(color, Light);
        return spark;
    }

    /// <summary>Lamps: bright in the middle, with a long gentle fall.</summary>
    public static float Light(float distance) => distance switch
    {
        < 0.2f => 1 - 0.27f * distance / 0.2f,
        < 0.5f => 0.73f - 0.4f * (distance - 0.2f) / 0.3f,
        _ => 0.33f * (1 - distance) / 0.5f,
    };

    /// <summary>Shadows: even in the middle, soft at the rim.</summary>
    public static float Shade(float distance) => MathF.Min(1, 1.5f * (1 - distance * distance)) * (1 - distance * distance / 3);

    public void Draw(SKCanvas canvas, Vector2 middle, Vector2 reach, SKPaint paint) =>
        canvas.DrawImage(_picture, SKRect.Create(middle.X - reach.X, middle.Y - reach.Y, 2 * reach.X, 2 * reach.Y), Smooth, paint);
}
