namespace SlimeFarm;

/// <summary>
/// A rocket that rises and bursts into rings of sparks, which light the night. When the last has faded it can be fired again.
/// </summary>
public sealed class Firework : Component, IUpdate
{
    const int Sparks = 45;
    const float RiseSeconds = 0.8f, GlowSeconds = 1.8f;

    /// <summary>How far the sparks of each ring fly, and how deep all of them sink.</summary>
    const float Reach = 0.8f, Sinking = 0.14f;

    /// <summary>So small a lamp shines by itself, at every size of the window.</summary>
    const float SparkReach = 0.045f;

    /// <summary>Of a rocket on its way only these can be seen, one behind the other.</summary>
    const int Tail = 5;

    const float Brightness = 0.6f;

    static readonly float[] Rings = [1, 0.66f, 1, 0.36f, 0.66f];

    static readonly Color[] Colors =
        [.. new[] { "#ff8fae", "#ffd24f", "#7fe8d4", "#b7a4ff", "#ffb27a", "#9fe07a" }.Select(static hex => Color.Hex(hex))];

    readonly (SpriteRenderer Picture, Lamp Light, Vector2 Way)[] _sparks = new (SpriteRenderer, Lamp, Vector2)[Sparks];
    readonly Lamp _glow = new() { Reach = 1.8f };
    float _height;
    float _age;

    public required Action Burst { get; init; }

    public bool IsInTheAir => Object.ActiveSelf;

    /// <summary>Sends it up to a height over a place, in new colours.</summary>
    public void Launch(Vector2 from, float height)
    {
        var colors = Colors.RandomElementTake(2);
        (Transform.LocalPosition, _height, _age) = (from, height, 0);
        (_glow.Color, _glow.Intensity) = (colors[0], 0);
        for (var i = 0; i < Sparks; i++)
        {
            var ring = Rings[i % Rings.Length];
            var (y, x) = MathF.SinCos((i + Rng.Shared.Range(-0.4f, 0.4f)) * MathF.Tau / Sparks);
            ref var spark = ref _sparks[i];
            spark.Way = new Vector2(x, y) * (Reach * ring * Rng.Shared.Range(0.9f, 1.05f));
            spark.Picture.Tint = spark.Light.Color = colors[ring == 1 ? 0 : 1];
            spark.Picture.Alpha = spark.Light.Intensity = 0;
        }
        Object.SetActive(true);
    }

    public void Update()
    {
        var wasRising = _age < RiseSeconds;
        _age += Clocks.Scaled.Delta;
        if (_age < RiseSeconds)
        {
            Rise(_age / RiseSeconds);
            return;
        }
        if (wasRising)
            Burst();
        if (_age < RiseSeconds + GlowSeconds)
            Glow(_age - RiseSeconds);
        else
            Object.SetActive(false);
    }

    protected override void OnAwake()
    {
        Object.Add(_glow);
        for (var i = 0; i < Sparks; i++)
        {
            var spark = new SceneObject("Spark", Object);
            _sparks[i].Picture = spark.Add(new SpriteRenderer { Sprite = EffectParts.Picture("Spark") });
            _sparks[i].Light = spark.Add(new Lamp { Reach = SparkReach });
        }
    }

    void Rise(float part)
    {
        var height = _height * Ease.OutQuad.At(part);
        for (var i = 0; i < Tail; i++)
            Show(i, new Vector2(0, Math.Max(0, height - 0.08f * i * (1 - part))), 0.5f, Brightness / (i + 1));
    }

    void Glow(float seconds)
    {
        var left = 1 - seconds / GlowSeconds;
        var (spread, middle) = (1 - MathF.Exp(-4 * seconds), new Vector2(0, _height - Sinking * seconds * seconds));
        _glow.Offset = middle;
        _glow.Intensity = Brightness * left * left;
        for (var i = 0; i < Sparks; i++)
        {
            var twinkle = 0.7f + 0.3f * MathF.Sin(25 * seconds + 2 * i);
            Show(i, _sparks[i].Way * spread + middle, 0.4f + 0.6f * left, Math.Min(1, 2 * left) * twinkle);
        }
    }

    void Show(int index, Vector2 place, float size, float brightness)
    {
        var (picture, light, _) = _sparks[index];
        (picture.Transform.LocalPosition, picture.Transform.LocalScale) = (place, new Vector2(size));
        picture.Alpha = light.Intensity = brightness;
    }
}
