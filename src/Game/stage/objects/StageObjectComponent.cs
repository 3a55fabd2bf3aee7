using R3;

namespace SlimeFarm;

/// <summary>
/// What makes one kind of building special on the stage. It sits beside its <see cref="StagePropBuilding"/> and shows what the building's
/// record and controller say.
/// </summary>
public abstract class StageObjectComponent : Component
{
    /// <summary>Ends with the building.</summary>
    protected readonly CompositeDisposable _disposables = [];

    List<BuildingLight> _buildingLights = [];

    public StagePropBuilding BuildingProp => field ??= Get<StagePropBuilding>()!;

    /// <summary>The controllers of all kinds; none for a building that stands on no farm.</summary>
    protected GameStageDataContent? Contents => BuildingProp.RootObj.IsAlive() ? BuildingProp.GameStageDataContents.Context : null;

    /// <summary>Only for buildings on a farm.</summary>
    protected GameStageContext Stage => BuildingProp.RootObj.GameStageData.GetContext();

    protected override void OnAwake() => _buildingLights = Object.GetAllInChildren<BuildingLight>();

    protected override void OnDestroyed() => _disposables.Dispose();

    /// <summary>Called when the building stands on the farm: new, loaded, moved, or back from the store; for some of them twice.</summary>
    protected void OnStanding(Action handler)
    {
        BuildingProp.OnReady += handler;
        BuildingProp.OnInstalled += isInstalled =>
        {
            if (isInstalled)
                handler();
        };
    }

    /// <summary>Hears a message of the farm as long as the building stands there.</summary>
    protected void OnWorld<T>(Action<T> handler) => WorldMessageBroker.Receive<T>().Subscribe(handler).AddTo(_disposables);

    /// <summary>Hears whether the pointer is on the building.</summary>
    protected void OnHover(Action<bool> handler)
    {
        BuildingProp.OnClearOutline += () => handler(false);
        OnWorld<StageObjectMouseEnter>(message =>
        {
            if (message.Sender == BuildingProp)
                handler(true);
        });
        OnWorld<StageObjectMouseExit>(message =>
        {
            if (message.Sender == BuildingProp)
                handler(false);
        });
    }

    /// <summary>The first level of a kind of building.</summary>
    public static BuildingData? GetBuildingData(EBuildingType type)
    {
        if (Services.Get<MasterData>().PropData.TryGetBuildingData(type, 1, out var data))
            return data;
        Log.Error($"can not find building data type {type}");
        return null;
    }

    protected static Voice? PlaySFX(string key, float volume = 1, float pitch = 1, bool loop = false) =>
        Services.Get<ManagerSound>().PlaySFX(key, volume, pitch, loop);

    protected void EnableLights(bool enable)
    {
        foreach (var light in _buildingLights)
            light.EnableLight(enable);
    }
}
