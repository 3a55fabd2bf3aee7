namespace SlimeFarm;

/// <summary>Whether the cleaner works. Switched off it only comes home.</summary>
public sealed class Data_BuildingRobotCleaner : Data_BuildingBase
{
    /// <summary>A change is told in two steps: first off, then the new state.</summary>
    public event Action<Data_BuildingRobotCleaner>? OnDataChanged;

    public bool IsTurnOn { get; set; } = true;

    public void SetIsTurnOn(bool value)
    {
        Clear();
        IsTurnOn = value;
        OnDataChanged?.Invoke(this);
    }

    public void Clear()
    {
        IsTurnOn = false;
        OnDataChanged?.Invoke(this);
    }
}

/// <summary>Keeps the cleaners' switches, by the id of their dock.</summary>
public sealed class Data_BuildingRobotCleanerController : Data_BuildingControllerBase<Data_BuildingRobotCleaner>;
