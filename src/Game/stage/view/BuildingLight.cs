namespace SlimeFarm;

/// <summary>Switches the lamp beside it on and off, dims it, and lets it flicker.</summary>
public sealed class BuildingLight : Component
{
    public BuildingLightFlickerSettings flickerSettings { get; set; } = BuildingLightFlickerSettings.Default;

    public void EnableLight(bool enable) { }

    /// <summary>As a share of the brightness with which the lamp was made.</summary>
    public void SetIntensity(float ratio) { }

    public void StartFlicker() { }

    public void StopFlicker() { }

    public void ApplyFlickerSettings(BuildingLightFlickerSettings newSettings) { }
}
