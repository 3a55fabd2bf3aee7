namespace SlimeFarm;

/// <summary>What the player wants of a helper who lives in a building.</summary>
public abstract class Data_BuildingHelperHome : Data_BuildingBase
{
    /// <summary>The player has changed his mind.</summary>
    public event Action? OnDataChanged;

    /// <summary>Whether the helper may do that of its own accord.</summary>
    public abstract bool Allows(EBehaviorType behavior);

    protected void TellChange() => OnDataChanged?.Invoke();
}
