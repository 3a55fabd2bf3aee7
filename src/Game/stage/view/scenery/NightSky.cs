namespace SlimeFarm;

/// <summary>Moves sun and moon, reddens the sky when they change places, and lights the night: the moon and twinkling stars.</summary>
public sealed class NightSky(GameStageBackground background, DayNightController day) : Component, IUpdate
{
    const int StarCount = 110;

    /// <summary>How far the moon's own light reaches, as a share of its halo.</summary>
    const float Disc = 0.6f;

    /// <summary>The shares of the yard's view below a moon that begins to shine over the hills, and below one that has risen.</summary>
    const float Clear = 0.74f, Risen = 0.86f;

    /// <summary>The share of the yard's view that lies below the tops of the hills.</summary>
    const float Horizon = 0.8f;

    /// <summary>Makes the morning's sky pink.</summary>
    static readonly Color Rosy = Color.Hex("#ffe0ff");

    static readonly Color[] Starlight = [Color.White, Color.Hex("#cfe0ff"), Color.Hex("#8fd0ff")];

    readonly Lamp[] _stars = new Lamp[StarCount];

    /// <summary>For each star its place as shares of the open sky, and its size in a plain view.</summary>
    readonly Vector3[] _chart = new Vector3[StarCount];

    readonly Lamp _moon = new() { Color = Color.Hex("#fffbea"), Intensity = 0 };
    readonly Lamp _halo = new() { Color = Color.Hex("#9fb0ff"), Intensity = 0 };
    float _night;

    public void Update()
    {
        background.MoveDisc(day.DiscWay);
        background.ShowMoon(day.Moon);
        var (evening, dawn, night) = (Share(EDayPhase.Evening), Share(EDayPhase.Dawn), Share(EDayPhase.Night));
        background.ShowGlow(evening + dawn, dawn > 0 ? Rosy : Color.White);
        var moon = day.Moon * (1 - Math.Abs(day.DiscWay)); // clouds would cut through it
        background.FadeClouds(evening + dawn, Math.Max(night, moon));
        if (night == 0 && _night == 0)
            return;
        _night = night;
        ShowMoon();
        ShowStars();
    }

    protected override void OnAwake()
    {
        background.Disc.Object.Add(_moon);
        background.Disc.Object.Add(_halo);
        var rng = new Rng(StarCount); // the same sky every night
        for (var i = 0; i < _stars.Length; i++)
        {
            _stars[i] = Object.Add(new Lamp { Color = Starlight[i % Starlight.Length], Intensity = 0 });
            _chart[i] = new Vector3(rng.Value, rng.Value, rng.Range(0.012f, 0.035f));
        }
    }

    float Share(EDayPhase phase) => day.GetVolumeByPhase(phase)!.Value;

    void ShowStars()
    {
        var yard = Services.Get<ManagerCamera>().Yard;
        var sky = new Bounds(background.Area.Min.OffsetY(Horizon * yard.Height), background.Area.Max);
        var light = Math.Max(0, 2 * _night - 1); // any sooner they would shine before the clouds
        for (var i = 0; i < _stars.Length; i++)
        {
            _stars[i].Offset = sky.Min + sky.Size * new Vector2(_chart[i].X, _chart[i].Y);
            _stars[i].Reach = _chart[i].Z * yard.Zoom;
            var fromMoon = Vector2.Distance(_stars[i].Transform.ToWorld(_stars[i].Offset), _moon.Transform.Position) / _halo.Reach;
            _stars[i].Intensity = light * Math.Clamp(4 * fromMoon - 1.4f, 0, 1)
                * (0.7f + 0.2f * MathF.Sin((float)Clocks.Scaled.Now * (0.6f + i % 7 * 0.2f) + i));
        }
    }

    /// <summary>Its light comes when it stands clear of the hills, and not while a high window still shows the sun.</summary>
    void ShowMoon()
    {
        if (background.Main.Sprite is not { } sky)
            return;
        var place = sky.Anchors.GetValueOrDefault(GameStageBackground.Sun);
        _halo.Reach = place.Radius / sky.PixelsPerUnit * background.Main.Transform.LocalScale.X;
        _moon.Reach = Disc * _halo.Reach;
        var height = (_moon.Transform.Position.Y - Transform.ToWorld(background.Area.Min).Y) / Services.Get<ManagerCamera>().Yard.Height;
        _moon.Intensity = _night * day.Moon * Math.Clamp((height - Clear) / (Risen - Clear), 0, 1);
        _halo.Intensity = 0.4f * _moon.Intensity;
    }
}
