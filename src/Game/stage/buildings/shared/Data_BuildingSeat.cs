namespace SlimeFarm;

/// <summary>A seat that one slime takes for a while.</summary>
public abstract class Data_BuildingSeat : Data_BuildingBase
{
    /// <summary>0 while the seat is free.</summary>
    public int SlimeId { get; set; }

    /// <summary>Game seconds that it still has there.</summary>
    public float SlimeElapsedTime { get; set; }
}
