namespace SlimeFarm;

/// <summary>A row of small coloured lamps that glow calmly, or chase one another.</summary>
public sealed class LampChain : Component, IUpdate
{
    const string Anchor = "bulb";
    const float Reach = 0.045f, CalmSpeed = 0.8f, ChaseSpeed = 5;

    /// <summary>One in three is at its brightest while the lamps chase one another.</summary>
    const float Shift = MathF.Tau / 3;

    static readonly Color[] Colors = [.. new[] { "#ff8fae", "#ffd24f", "#7fe8d4", "#b7a4ff" }.Select(static hex => Color.Hex(hex))];

    readonly List<(SpriteRenderer Shine, Lamp Light)> _bulbs = [];

    public bool IsLively { get; set; }

    /// <summary>Puts a lamp on every anchor "bulb" of a picture, for templates.</summary>
    public static LampChain Build(SpriteRenderer picture)
    {
        var chain = new LampChain();
        var anchors = picture.Sprite?.Anchors.Keys.Where(static name => name.StartsWith(Anchor, StringComparison.Ordinal)) ?? [];
        foreach (var (i, anchor) in anchors.Order(StringComparer.Ordinal).Index())
        {
            var bulb = new SceneObject("Lamp", picture.Object);
            bulb.Transform.LocalPosition = picture.Sprite!.AnchorAt(anchor);
            bulb.Transform.LocalScale = new Vector2(0.45f);
            chain._bulbs.Add((
                bulb.Add(new SpriteRenderer { Sprite = EffectParts.Picture("Flash"), Alpha = 0 }),
                bulb.Add(new Lamp { Color = Colors[i % Colors.Length], Reach = Reach })));
        }
        return picture.Object.Add(chain);
    }

    public void Update()
    {
        var time = (float)Clocks.Scaled.Now * (IsLively ? ChaseSpeed : CalmSpeed);
        for (var i = 0; i < _bulbs.Count; i++)
        {
            var wave = 0.5f + 0.5f * MathF.Sin(time - i * Shift);
            _bulbs[i].Light.Intensity = IsLively ? wave : 0.4f + 0.3f * wave;
            _bulbs[i].Shine.Alpha = IsLively ? wave : 0;
        }
    }
}
