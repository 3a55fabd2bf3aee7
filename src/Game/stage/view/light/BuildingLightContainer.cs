namespace SlimeFarm;

/// <summary>All lights that day and night switch together. One that comes later is lit like the others.</summary>
public static class BuildingLightContainer
{
    static bool _isEnabled;
    static float _ratio;

    public static HashSet<BuildingLight> BuildingLights { get; } = [];

    public static void Register(BuildingLight light)
    {
        BuildingLights.Add(light);
        light.EnableLight(_isEnabled);
        light.SetIntensity(_ratio);
    }

    public static void Unregister(BuildingLight light) => BuildingLights.Remove(light);

    /// <summary>For a fresh start of the game: the lights of an earlier one would shine on its farm.</summary>
    public static void Clear()
    {
        BuildingLights.Clear();
        (_isEnabled, _ratio) = (false, 0);
    }

    public static void SetAllLightsEnabled(bool enable)
    {
        _isEnabled = enable;
        foreach (var light in BuildingLights)
            light.EnableLight(enable);
    }

    public static void SetAllLightsIntensity(float ratio)
    {
        _ratio = ratio;
        foreach (var light in BuildingLights)
            light.SetIntensity(ratio);
    }
}
