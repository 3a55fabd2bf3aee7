namespace SlimeFarm;

/// <summary>Keeps the records of one kind of building, by the instance id of each, and lets them live with the clock.</summary>
public abstract class Data_BuildingControllerBase<T> : Data_ControllerBase<T> where T : Data_BuildingBase, new()
{
    /// <summary>The building lies in the store, or is just being moved: its time stands still.</summary>
    protected bool IsAway(int instanceId) => _gameStageContext!.Data.Props.TryGet(instanceId, out var building) && !building.IsInstalled;
}
