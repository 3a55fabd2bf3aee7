namespace SlimeFarm;

/// <summary>Switches the lamp beside it on and off, dims it, and lets it flicker.</summary>
public sealed class BuildingLight : Component, IUpdate
{
    const float LongestPause = 0.2f;

    /// <summary>Brightness of a lamp; night makes half as much more of it.</summary>
    const float Authored = 0.57f;

    /// <summary>The light of lamps and windows. The blue of the night makes so yellow a colour warm, and a more orange one pink.</summary>
    public static readonly Color Warm = Color.Hex("#ffd200");

    Lamp _light = null!;
    SpriteRenderer? _bearer;
    float _originalIntensity;
    float _ratio = 1;
    float _from, _to;
    float _time, _seconds;
    bool _isFlickering;

    /// <summary>Whether day and night switch it; otherwise only its building does.</summary>
    public bool RegisterToController { get; init; } = true;

    /// <summary>It burns from the start, until somebody switches it.</summary>
    public bool EnableOnAwake { get; init; }

    public BuildingLightFlickerSettings flickerSettings { get; set; } = BuildingLightFlickerSettings.Default;

    float Brightness => _originalIntensity * _ratio;

    /// <summary>Hangs a lamp at a place, for templates. One that does not follow the day is switched by its building.</summary>
    public static void Hang(
        SceneObject place, Color color, float reach, BuildingLightFlickerSettings? flicker = null, bool followsDay = true)
    {
        var onGrass = color.R > color.B ? new Color(color.R, 0.68f * color.G, 0) : color;
        place.Add(new Lamp { Color = color, ColorOnScenery = onGrass, Intensity = Authored, Reach = reach });
        place.Add(
            new BuildingLight { flickerSettings = flicker ?? BuildingLightFlickerSettings.Default, RegisterToController = followsDay });
    }

    public void EnableLight(bool enable)
    {
        _light.Enabled = enable;
        if (enable)
            StartFlicker();
        else
            StopFlicker();
    }

    /// <summary>Dims it to a share of the brightness with which the lamp was made, or beyond.</summary>
    public void SetIntensity(float ratio)
    {
        _ratio = ratio;
        if (!_isFlickering)
            Glide(Brightness, 0);
    }

    public void StartFlicker() => _isFlickering = _light.Enabled && flickerSettings.enableFlicker;

    public void StopFlicker()
    {
        if (!_isFlickering)
            return;
        _isFlickering = false;
        Glide(Brightness, 0);
    }

    public void ApplyFlickerSettings(BuildingLightFlickerSettings newSettings)
    {
        StopFlicker();
        flickerSettings = newSettings;
        StartFlicker();
    }

    public void Update()
    {
        // A picture turns without its parts.
        _light.Offset = new Vector2(_bearer is { FlipX: true } ? -2 * Transform.LocalPosition.X : 0, 0);
        if (_time >= _seconds && _isFlickering)
            BeginFlicker();
        if (_time >= _seconds)
            return;
        _time += Clocks.Scaled.Delta;
        Show();
    }

    protected override void OnAwake()
    {
        _light = Get<Lamp>()!;
        _light.Enabled = EnableOnAwake;
        _bearer = Object.Parent?.Get<SpriteRenderer>();
        _originalIntensity = _from = _to = _light.Intensity;
    }

    protected override void OnEnabled()
    {
        if (RegisterToController)
            BuildingLightContainer.Register(this);
        StartFlicker();
    }

    protected override void OnDisabled()
    {
        if (RegisterToController)
            BuildingLightContainer.Unregister(this);
        StopFlicker();
    }

    void BeginFlicker()
    {
        var settings = flickerSettings;
        var share = Rng.Shared.Range(settings.intensityMin, settings.intensityMax);
        var noise = Rng.Shared.Range(-settings.noiseStrength, settings.noiseStrength);
        var seconds = settings.flickerFrequency * Rng.Shared.Range(0.8f, 1.2f);
        Glide(Brightness * Math.Clamp(share + noise, 0, 1), seconds, Rng.Shared.Range(0, LongestPause));
    }

    void Glide(float to, float seconds, float pause = 0)
    {
        (_from, _to) = (_light.Intensity, to);
        (_time, _seconds) = (-pause, seconds);
        if (seconds == 0)
            Show();
    }

    void Show() =>
        _light.Intensity = float.Lerp(_from, _to, _seconds == 0 ? 1 : flickerSettings.flickerEase.At(_time / _seconds));
}
