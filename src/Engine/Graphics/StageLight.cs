using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>
/// The light that the whole stage is multiplied with: one colour for everything, with the lamps added. It is smooth, so it is mixed
/// on a small picture; on a plain day nothing is done at all.
/// </summary>
public static class StageLight
{
    /// <summary>Screen pixels per pixel of the light picture.</summary>
    const int Coarseness = 8;

    /// <summary>Lamps with a smaller reach, in pixels of the light picture, are sparks: drawn sharp, on top.</summary>
    const float SmallestReach = 2.5f;

    static readonly List<Lamp> Lamps = [];
    static readonly SKPaint Glow = new() { BlendMode = SKBlendMode.Plus };
    static readonly SKPaint Multiply = new() { BlendMode = SKBlendMode.Modulate };
    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);
    static SKSurface? _picture;
    static SKSizeI _size;

    public static Color Color { get; set; } = Color.White;

    public static float Intensity { get; set; } = 1;

    internal static void Add(Lamp lamp) => Lamps.Add(lamp);

    internal static void Remove(Lamp lamp) => Lamps.Remove(lamp);

    internal static void Reset()
    {
        Lamps.Clear();
        (Color, Intensity) = (Color.White, 1);
    }

    internal static void Draw(in StageCanvas stage, Vector2 pixels)
    {
        var (red, green, blue) = (Color.R * Intensity, Color.G * Intensity, Color.B * Intensity);
        if (red >= 1 && green >= 1 && blue >= 1)
            return;
        var picture = Prepare(pixels);
        picture.Canvas.Clear(new SKColorF(red, green, blue));
        foreach (var lamp in Lamps)
            DrawLamp(picture.Canvas, lamp, stage.WorldToPixels, 1f / Coarseness, areSparks: false);
        stage.Canvas.SetMatrix(SKMatrix.CreateScale(Coarseness, Coarseness));
        picture.Draw(stage.Canvas, 0, 0, Smooth, Multiply);
        stage.Canvas.ResetMatrix();
        foreach (var lamp in Lamps)
            DrawLamp(stage.Canvas, lamp, stage.WorldToPixels, 1, areSparks: true);
    }

    static void DrawLamp(SKCanvas canvas, Lamp lamp, in Matrix3x2 worldToPixels, float scale, bool areSparks)
    {
        var reach = lamp.Reach * worldToPixels.M11 * scale;
        if (lamp.Intensity <= 0 || areSparks != reach < SmallestReach * Coarseness * scale)
            return;
        var middle = Vector2.Transform(lamp.Transform.ToWorld(lamp.Offset), worldToPixels) * scale;
        Glow.ColorF = lamp.Color.Fade(Math.Min(1, lamp.Intensity));
        SoftDot.Light.Draw(canvas, middle, new Vector2(reach), Glow);
    }

    static SKSurface Prepare(Vector2 pixels)
    {
        var size = new SKSizeI((int)MathF.Ceiling(pixels.X / Coarseness), (int)MathF.Ceiling(pixels.Y / Coarseness));
        if (_picture != null && _size == size)
            return _picture;
        _picture?.Dispose();
        _size = size;
        return _picture = SKSurface.Create(new SKImageInfo(size.Width, size.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
    }
}
