namespace SlimeFarm;

/// <summary>
/// Keeps the records of one kind of building, by the instance id of each, lets them live with the clock, and tells the stage what to show.
/// </summary>
public abstract class Data_BuildingControllerBase<T> : Data_ControllerBase<T> where T : Data_BuildingBase, new()
{
    /// <summary>A building has done what it is there for, or has become another one, such as a fire that went out.</summary>
    public event Action<T>? OnBuffed;

    /// <summary>The times of a building have moved on.</summary>
    public event Action<T>? OnBuffUpdated;

    protected void TellBuffed(T data) => OnBuffed?.Invoke(data);

    protected void TellBuffUpdated(T data) => OnBuffUpdated?.Invoke(data);

    /// <summary>The building lies in the store, or is just being moved: its time stands still.</summary>
    protected bool IsAway(int instanceId) => _gameStageContext!.Data.Props.TryGet(instanceId, out var building) && !building.IsInstalled;
}
