namespace SlimeFarm;

/// <summary>One rocket: it rises, bursts into two rings of sparks, and is gone with the last of them. By night it lights what is around.</summary>
public sealed class Firework : Component, IUpdate
{
    const int Sparks = 28;
    const float RiseSeconds = 0.8f, GlowSeconds = 1.6f;
    const float Reach = 0.75f, InnerRing = 0.55f, Fall = 0.16f;

    /// <summary>So small a lamp shines by itself, at every size of the window.</summary>
    const float SparkReach = 0.045f;

    static readonly Color[] Colors =
        [.. new[] { "#ff8fae", "#ffd24f", "#7fe8d4", "#b7a4ff", "#ffb27a", "#9fe07a" }.Select(static hex => Color.Hex(hex))];

    static readonly Template Rocket = new("Firework", static thing => thing.Add<Firework>());

    readonly List<(SpriteRenderer Picture, Lamp Light, Vector2 Way)> _sparks = [];
    readonly Lamp _glow = new() { Reach = 1.8f, Intensity = 0 };
    Action _burst = static () => { };
    float _height;
    float _age;

    /// <summary>Sends a rocket up to a height over a place.</summary>
    public static void Launch(SceneObject parent, Vector2 from, float height, Action burst)
    {
        var rocket = Rocket.Spawn(parent).Get<Firework>()!;
        (rocket.Transform.LocalPosition, rocket._height, rocket._burst) = (from, height, burst);
    }

    public void Update()
    {
        var before = _age;
        _age += Clocks.Scaled.Delta;
        if (_age < RiseSeconds)
        {
            Rise(_age / RiseSeconds);
            return;
        }
        if (before < RiseSeconds)
            _burst();
        if (_age < RiseSeconds + GlowSeconds)
            Glow(_age - RiseSeconds);
        else
            Object.Destroy();
    }

    protected override void OnAwake()
    {
        var (outer, inner) = (Colors.RandomElement(), Colors.RandomElement());
        _glow.Color = outer;
        Object.Add(_glow);
        for (var i = 0; i < Sparks; i++)
        {
            var isInner = i % 3 == 0;
            var (y, x) = MathF.SinCos((i + Rng.Shared.Range(-0.3f, 0.3f)) * MathF.Tau / Sparks);
            AddSpark(isInner ? inner : outer, new Vector2(x, y) * Reach * (isInner ? InnerRing : Rng.Shared.Range(0.85f, 1f)));
        }
    }

    void AddSpark(Color color, Vector2 way)
    {
        var spark = new SceneObject("Spark", Object);
        spark.Transform.LocalScale = new Vector2(0.6f);
        _sparks.Add((
            spark.Add(new SpriteRenderer { Sprite = EffectParts.Picture("Spark"), Tint = color }),
            spark.Add(new Lamp { Color = color, Reach = SparkReach }),
            way));
    }

    /// <summary>All sparks lie in one another; the last ones trail behind.</summary>
    void Rise(float part)
    {
        var height = _height * Ease.OutQuad.At(part);
        for (var i = 0; i < _sparks.Count; i++)
            _sparks[i].Picture.Transform.LocalPosition = new Vector2(0, Math.Max(0, height - 0.012f * i * (1 - part)));
    }

    void Glow(float seconds)
    {
        var left = 1 - seconds / GlowSeconds;
        var (spread, sinking) = (1 - MathF.Exp(-4 * seconds), new Vector2(0, _height - Fall * seconds * seconds));
        _glow.Offset = new Vector2(0, _height);
        _glow.Intensity = 0.6f * left * left;
        foreach (var (picture, light, way) in _sparks)
        {
            picture.Transform.LocalPosition = way * spread + sinking;
            picture.Alpha = light.Intensity = Math.Min(1, 2 * left);
        }
    }
}
