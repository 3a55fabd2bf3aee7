namespace SlimeFarm;

/// <summary>Keeps buildings that do something for those who use them, and tells the stage what to show of it.</summary>
public abstract class Data_BuildingBuffControllerBase<T> : Data_BuildingControllerBase<T> where T : Data_BuildingBase, new()
{
    /// <summary>A building has done what it is there for, or has become another one, such as a fire that went out.</summary>
    public event Action<T>? OnBuffed;

    /// <summary>The times of a building have moved on.</summary>
    public event Action<T>? OnBuffUpdated;

    protected void TellBuffed(T data) => OnBuffed?.Invoke(data);

    protected void TellBuffUpdated(T data) => OnBuffUpdated?.Invoke(data);
}
