namespace SlimeFarm;

/// <summary>A slime that has left the farm, complete, so that it can be called back.</summary>
public sealed class Data_ContentSlimeLeaved : Data_ContentBase
{
    public string SlimeDataGuid { get; set; } = "";

    public StageActorRestoreData RestoreData { get; set; } = new();

    /// <summary>Gems for calling it back.</summary>
    public int Price { get; set; }

    /// <summary>When it left, on the clock of all play.</summary>
    public long Time { get; set; }
}
