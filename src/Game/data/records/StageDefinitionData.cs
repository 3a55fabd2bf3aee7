namespace SlimeFarm;

/// <summary>How a new farm begins.</summary>
public sealed class StageDefinitionData : Record
{
    public List<InitialObject> InitialObjects { get; set; } = [];

    public int GroundSize { get; set; }

    /// <summary>The widest that can be bought. More comes with a larger farm house.</summary>
    public int GroundSizeMax { get; set; }

    /// <summary>Seats of a new bungalow.</summary>
    public int BungalowSeatCount { get; set; }

    public int BungalowSeatCountMax { get; set; }

    public StageBackgroundData? backgroundDataLayer0 { get; set; }

    public StageBackgroundData? backgroundDataLayer1 { get; set; }

    public StageBackgroundData? backgroundDataLayer2 { get; set; }

    public StageBackgroundData? backgroundDataLayer3 { get; set; }

    public StageBackgroundData? backgroundDataLayer4 { get; set; }

    public StageBackgroundFrameData? backgroundFrameData { get; set; }
}

/// <summary>A building or decoration that stands on every new farm.</summary>
public sealed class InitialObject
{
    public StagePropData? ObjectData { get; set; }

    public Vector3 LocalPosition { get; set; }

    public Vector3 LocalScale { get; set; } = Vector3.One;
}
