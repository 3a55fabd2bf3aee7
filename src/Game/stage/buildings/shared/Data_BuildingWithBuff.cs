namespace SlimeFarm;

/// <summary>A building that does good to others; what it does is a buff of the content.</summary>
public abstract class Data_BuildingWithBuff : Data_BuildingBase
{
    /// <summary>Empty until the buff has been found.</summary>
    public string BuffDataGuid { get; set; } = "";

    [NotSaved]
    public BuffData? CachedBuffData { get; set; }
}
