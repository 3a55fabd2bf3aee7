namespace SlimeFarm;

/// <summary>Light that spins itself around an evolving slime, breathes, and opens in a flash.</summary>
public sealed class Cocoon(Func<Color> color, bool hasRays) : Component, IUpdate
{
    const int RayCount = 7;
    const float Size = 1.25f, ClosingSeconds = 0.6f, BreathSeconds = 0.8f;
    const float RockingSeconds = 1.5f, RockingDegrees = 10;
    const int Rocks = 3;

    /// <summary>Every so many seconds it stirs.</summary>
    const float RestSeconds = 2;

    /// <summary>Height over its foot about which it rocks, so that it goes on hiding the slime.</summary>
    const float Belly = 0.25f;

    static readonly Vector2 Foot = new(0, -0.24f);

    readonly List<SpriteRenderer> _rays = [];
    readonly Lamp _glow = new() { Reach = 1.1f };
    SpriteRenderer _shell = null!;
    SpriteRenderer _flash = null!;
    ParticleEmitter _stars = null!;

    /// <summary>Closes, and opens again after so many seconds.</summary>
    public void Grow(float seconds)
    {
        _shell.Transform.LocalScale = Vector2.Zero;
        Sequence.For(this)
            .Append(Tween.Scale(_shell.Transform, Size, ClosingSeconds).Ease(Ease.OutBack))
            .Append(Tween.Scale(_shell.Transform, Size * new Vector2(1.06f, 0.95f), BreathSeconds).Ease(Ease.InOutSine)
                .BackAndForth(Math.Max(1, (int)((seconds - ClosingSeconds) / BreathSeconds))));
        for (var after = RestSeconds; after + RestSeconds < seconds - RockingSeconds; after += RestSeconds)
            Tween.Value(_shell, 0, 2f / Rocks, 2 * RockingSeconds / Rocks, Rock).Ease(Ease.Linear).After(after);
        Tween.Value(_shell, 0, 1, RockingSeconds, Rock).Ease(Ease.Linear).After(seconds - RockingSeconds);
        Tween.Delay(this, seconds, Open);
        Tween.SpinBy(_flash.Transform, 45 * seconds, seconds).Ease(Ease.InQuad);
    }

    public void Update()
    {
        var light = color();
        _stars.Tint = light;
        (_glow.Color, _glow.Intensity) = (light, 0.7f * _shell.Alpha * _shell.Transform.LocalScale.X / Size);
        _shell.Tint = Color.Lerp(light, Color.White, 0.3f) with { A = _shell.Alpha };
        foreach (var ray in _rays)
            ray.Tint = light with { A = 0.75f * _shell.Alpha };
    }

    protected override void OnAwake()
    {
        Object.Add(_glow);
        _flash = Add("Flash", Vector2.Zero);
        _flash.Alpha = 0;
        for (var i = 0; hasRays && i < RayCount; i++)
        {
            var ray = new SceneObject("Ray", _flash.Object).Add(new SpriteRenderer { Sprite = EffectParts.Picture("Ray") });
            ray.Transform.LocalRotation = i * 360f / RayCount;
            ray.Transform.LocalScale = new Vector2(1.6f, 2.2f);
            _rays.Add(ray);
        }
        _shell = Add("Cocoon", Foot);
        _shell.Face = EffectParts.Picture("CocoonGloss"); // white whatever the light's colour is
        _stars = new SceneObject("Stars", Object).Add(EffectParts.Stars(count: 14, Color.White));
    }

    /// <summary>More and more, so that one looks up before it opens.</summary>
    static void Rock(SpriteRenderer shell, float part)
    {
        var degrees = RockingDegrees * part * MathF.Sin(part * Rocks * MathF.Tau);
        shell.Transform.LocalRotation = degrees;
        shell.Transform.LocalPosition = Foot.OffsetX(Belly * MathF.Sin(degrees * (MathF.PI / 180)));
    }

    void Open()
    {
        _stars.Play();
        _shell.Fade(0.25f);
        Tween.Scale(_shell.Transform, 1.4f * Size, 0.25f);
        _flash.Alpha = 1;
        _flash.Transform.LocalScale = Vector2.One;
        Tween.Scale(_flash.Transform, 5, 0.7f).Ease(Ease.OutCubic);
        _flash.Fade(0.7f);
    }

    SpriteRenderer Add(string picture, Vector2 at)
    {
        var node = new SceneObject(picture, Object);
        node.Transform.LocalPosition = at;
        return node.Add(new SpriteRenderer { Sprite = EffectParts.Picture(picture) });
    }
}
