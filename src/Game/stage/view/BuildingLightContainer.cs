namespace SlimeFarm;

/// <summary>All lights of the farm, so that day and night can switch them together.</summary>
public static class BuildingLightContainer
{
    public static HashSet<BuildingLight> BuildingLights { get; } = [];

    public static void Register(BuildingLight light) => BuildingLights.Add(light);

    public static void Unregister(BuildingLight light) => BuildingLights.Remove(light);

    public static void SetAllLightsEnabled(bool enable)
    {
        foreach (var light in BuildingLights)
            light.EnableLight(enable);
    }

    public static void SetAllLightsIntensity(float ratio)
    {
        foreach (var light in BuildingLights)
            light.SetIntensity(ratio);
    }
}
