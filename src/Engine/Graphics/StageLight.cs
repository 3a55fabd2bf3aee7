using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>
/// The light that the stage is multiplied with, with the lamps added. The scenery takes all of it; the things before it take only a share,
/// so that they can be seen at night. On a plain day nothing is done.
/// </summary>
public static class StageLight
{
    /// <summary>How far things go from white to the light of the moment.</summary>
    const float ShareOfThings = 0.3f;

    static readonly List<Lamp> Lamps = [];
    static readonly LightMap SceneryMap = new(), ThingsMap = new();
    static readonly SKPaint Glow = new() { BlendMode = SKBlendMode.Plus };

    public static Color Color { get; set; } = Color.White;

    public static float Intensity { get; set; } = 1;

    /// <summary>More light on the lower part of the scenery: none at one height of the world, all of it from a lower one down.</summary>
    public static (Vector3 Light, float FromY, float ToY) Ground { get; set; }

    /// <summary>
    /// Lamps that reach less far, in screen pixels, are sparks: they shine by themselves, sharp and on top. In a small window the limit
    /// shrinks with the picture, or the lights of houses would glare.
    /// </summary>
    static float SmallestReach => 2.5f * LightMap.Step * Math.Min(1, Math.Min(Screen.Size.X / 1280, Screen.Size.Y / 720));

    static Color Light => new(Color.R * Intensity, Color.G * Intensity, Color.B * Intensity);

    static Color OnThings => Color.Lerp(Color.White, Light, ShareOfThings);

    static bool IsPlainDay => Light is { R: >= 1, G: >= 1, B: >= 1 };

    internal static void Add(Lamp lamp) => Lamps.Add(lamp);

    internal static void Remove(Lamp lamp) => Lamps.Remove(lamp);

    internal static void Reset()
    {
        Lamps.Clear();
        (Color, Intensity, Ground) = (Color.White, 1, default);
    }

    /// <summary>Leaves out the share that follows for everything.</summary>
    internal static void DrawOnScenery(in StageCanvas stage, Vector2 pixels)
    {
        if (IsPlainDay)
            return;
        var (light, later) = (Light, OnThings);
        SceneryMap.Begin(pixels, new Color(light.R / later.R, light.G / later.G, light.B / later.B));
        var (ground, from, to) = Ground;
        if (from > to)
            SceneryMap.AddBelow(RowOf(from, stage), RowOf(to, stage), new Color(ground.X, ground.Y, ground.Z));
        ApplyWithLamps(stage, SceneryMap);
    }

    internal static void DrawOnThings(in StageCanvas stage, Vector2 pixels)
    {
        if (IsPlainDay)
            return;
        ThingsMap.Begin(pixels, OnThings);
        ApplyWithLamps(stage, ThingsMap);
        foreach (var lamp in Lamps)
        {
            var reach = lamp.Reach * stage.WorldToPixels.M11;
            if (lamp.Intensity > 0 && reach < SmallestReach)
                DrawSpark(stage.Canvas, MiddleOf(lamp, stage), reach, lamp);
        }
    }

    static void ApplyWithLamps(in StageCanvas stage, LightMap map)
    {
        foreach (var lamp in Lamps)
        {
            var reach = lamp.Reach * stage.WorldToPixels.M11;
            var color = map == SceneryMap ? lamp.ColorOnScenery ?? lamp.Color : lamp.Color;
            if (lamp.Intensity > 0 && reach >= SmallestReach)
                map.Add(MiddleOf(lamp, stage), reach, color.Fade(lamp.Intensity));
        }
        stage.Canvas.ResetMatrix();
        map.Apply(stage.Canvas);
    }

    static float RowOf(float worldY, in StageCanvas stage) => Vector2.Transform(new Vector2(0, worldY), stage.WorldToPixels).Y;

    static Vector2 MiddleOf(Lamp lamp, in StageCanvas stage) => Vector2.Transform(lamp.Transform.ToWorld(lamp.Offset), stage.WorldToPixels);

    static void DrawSpark(SKCanvas canvas, Vector2 middle, float reach, Lamp lamp)
    {
        Glow.ColorF = Color.White.Fade(Math.Min(1, lamp.Intensity));
        lamp.Spark.Draw(canvas, middle, new Vector2(reach), Glow);
    }
}
