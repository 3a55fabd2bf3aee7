namespace SlimeFarm;

/// <summary>A building that does good every so often, all by itself.</summary>
public abstract class Data_BuildingAmbient : Data_BuildingWithBuff
{
    /// <summary>Game seconds since it last did.</summary>
    public float ElapsedTime { get; set; }
}
