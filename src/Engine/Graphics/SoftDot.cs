using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>A round spot that fades from its middle to its rim, drawn in any colour and size: light, shadow, sparks.</summary>
sealed class SoftDot
{
    const int Size = 128;

    /// <summary>Bright in the middle, with a long gentle fall.</summary>
    public static readonly SoftDot Light = new([1, 0.73f, 0.33f, 0], [0, 0.2f, 0.5f, 1]);

    /// <summary>Even in the middle, soft at the rim.</summary>
    public static readonly SoftDot Shade = new([1, 0.8f, 0.35f, 0], [0, 0.4f, 0.7f, 1]);

    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    readonly SKImage _mask;

    SoftDot(float[] alphas, float[] places)
    {
        using var surface = SKSurface.Create(new SKImageInfo(Size, Size, SKColorType.Alpha8, SKAlphaType.Premul));
        var colors = Array.ConvertAll(alphas, a => SKColors.White.WithAlpha((byte)(a * 255)));
        using var shader = SKShader.CreateRadialGradient(new SKPoint(Size / 2f, Size / 2f), Size / 2f, colors, places, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        surface.Canvas.DrawPaint(paint);
        _mask = surface.Snapshot();
    }

    /// <summary>Draws it with the paint's colour and blending.</summary>
    public void Draw(SKCanvas canvas, Vector2 middle, Vector2 reach, SKPaint paint) =>
        canvas.DrawImage(_mask, SKRect.Create(middle.X - reach.X, middle.Y - reach.Y, 2 * reach.X, 2 * reach.Y), Smooth, paint);
}
