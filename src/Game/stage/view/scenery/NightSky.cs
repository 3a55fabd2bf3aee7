namespace SlimeFarm;

/// <summary>What the sky shows at night: a moon where the sun stood, twinkling stars, and clouds that one can hardly see.</summary>
public sealed class NightSky(GameStageBackground background, DayNightController day) : Component, IUpdate
{
    const int StarCount = 110;

    /// <summary>The moon's disc as a share of its halo.</summary>
    const float Disc = 0.45f;

    /// <summary>Stars stand above the hills, also beyond the edges of a usual window.</summary>
    static readonly Bounds Field = new(new Vector2(-7, 3.4f), new Vector2(7, 6));

    static readonly Color[] Starlight = [Color.White, Color.Hex("#cfe0ff"), Color.Hex("#8fd0ff")];

    readonly Lamp[] _stars = new Lamp[StarCount];
    readonly Lamp _moon = new() { Color = Color.Hex("#fffbea"), Intensity = 0 };
    readonly Lamp _halo = new() { Color = Color.Hex("#9fb0ff"), Intensity = 0 };
    float _night;

    public void Update()
    {
        var night = day.GetWeight(EDayPhase.Night);
        if (night == 0 && _night == 0)
            return;
        _night = night;
        background.FadeClouds(1 - night / 2);
        ShowMoon();
        for (var i = 0; i < _stars.Length; i++)
            _stars[i].Intensity = night * (0.7f + 0.2f * MathF.Sin((float)Clocks.Scaled.Now * (0.6f + i % 7 * 0.2f) + i));
    }

    protected override void OnAwake()
    {
        background.Main.Object.Add(_moon);
        background.Main.Object.Add(_halo);
        var rng = new Rng(StarCount); // the same sky every night
        for (var i = 0; i < _stars.Length; i++)
        {
            _stars[i] = Object.Add(new Lamp
            {
                Color = Starlight[i % Starlight.Length],
                Intensity = 0,
                Reach = rng.Range(0.012f, 0.035f),
                Offset = new Vector2(rng.Range(Field.Min.X, Field.Max.X), rng.Range(Field.Min.Y, Field.Max.Y)),
            });
        }
    }

    /// <summary>Each sky has its own place for it.</summary>
    void ShowMoon()
    {
        if (background.Main.Sprite is not { } sky)
            return;
        var place = sky.Anchors.GetValueOrDefault("light-0");
        _moon.Offset = _halo.Offset = sky.ToLocal(place.Point);
        _halo.Reach = place.Radius / sky.PixelsPerUnit;
        _moon.Reach = Disc * _halo.Reach;
        _moon.Intensity = _night;
        _halo.Intensity = 0.4f * _night;
    }
}
