using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>
/// The light that the whole stage is multiplied with: one colour for everything, with the lamps added. On a plain day nothing is done.
/// </summary>
public static class StageLight
{
    /// <summary>Lamps that reach less far, in screen pixels, are sparks: they shine by themselves, sharp and on top.</summary>
    const float SmallestReach = 2.5f * LightMap.Step;

    static readonly List<Lamp> Lamps = [];
    static readonly LightMap Map = new();
    static readonly SKPaint Glow = new() { BlendMode = SKBlendMode.Plus };

    public static Color Color { get; set; } = Color.White;

    public static float Intensity { get; set; } = 1;

    static Color Light => new(Color.R * Intensity, Color.G * Intensity, Color.B * Intensity);

    internal static void Add(Lamp lamp) => Lamps.Add(lamp);

    internal static void Remove(Lamp lamp) => Lamps.Remove(lamp);

    internal static void Reset()
    {
        Lamps.Clear();
        (Color, Intensity) = (Color.White, 1);
    }

    internal static void Draw(in StageCanvas stage, Vector2 pixels)
    {
        var light = Light;
        if (light is { R: >= 1, G: >= 1, B: >= 1 })
            return;
        Map.Begin(pixels, light);
        foreach (var lamp in Lamps)
        {
            var reach = lamp.Reach * stage.WorldToPixels.M11;
            if (lamp.Intensity > 0 && reach >= SmallestReach)
                Map.Add(MiddleOf(lamp, stage), reach, lamp.Color.Fade(lamp.Intensity));
        }
        stage.Canvas.ResetMatrix();
        Map.Apply(stage.Canvas);
        foreach (var lamp in Lamps)
        {
            var reach = lamp.Reach * stage.WorldToPixels.M11;
            if (lamp.Intensity > 0 && reach < SmallestReach)
                DrawSpark(stage.Canvas, MiddleOf(lamp, stage), reach, lamp);
        }
    }

    static Vector2 MiddleOf(Lamp lamp, in StageCanvas stage) => Vector2.Transform(lamp.Transform.ToWorld(lamp.Offset), stage.WorldToPixels);

    static void DrawSpark(SKCanvas canvas, Vector2 middle, float reach, Lamp lamp)
    {
        Glow.ColorF = Color.White.Fade(Math.Min(1, lamp.Intensity));
        lamp.Spark.Draw(canvas, middle, new Vector2(reach), Glow);
    }
}
