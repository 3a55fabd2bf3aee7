namespace SlimeFarm;

/// <summary>
/// What makes one kind of building special on the stage. It sits beside its <see cref="StagePropBuilding"/> and shows what the building's
/// record and controller say.
/// </summary>
public abstract class StageObjectComponent : Component
{
    List<BuildingLight> _buildingLights = [];

    protected override void OnAwake() => _buildingLights = Object.GetAllInChildren<BuildingLight>();

    /// <summary>The first level of a kind of building.</summary>
    protected static BuildingData? GetBuildingData(EBuildingType type)
    {
        if (Services.Get<MasterData>().PropData.TryGetBuildingData(type, 1, out var data))
            return data;
        Log.Error($"can not find building data type {type}");
        return null;
    }

    protected static Voice? PlaySFX(string key, float volume = 1, float pitch = 1, bool loop = false) =>
        Services.TryGet<ManagerSound>(out var sound) ? sound.PlaySFX(key, volume, pitch, loop) : null;

    protected void EnableLights(bool enable)
    {
        foreach (var light in _buildingLights)
            light.EnableLight(enable);
    }
}
