namespace SlimeFarm;

/// <summary>What the player wants of a helper who lives in a building.</summary>
public abstract class Data_BuildingHelperHome : Data_BuildingBase
{
    /// <summary>Whether the helper may do that of its own accord.</summary>
    public abstract bool Allows(EBehaviorType behavior);
}
