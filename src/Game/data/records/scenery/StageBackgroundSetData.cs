namespace SlimeFarm;

/// <summary>Pieces of scenery that belong together, cheaper than one by one.</summary>
public class StageBackgroundSetData : StageSceneryData
{
    public List<StageBackgroundData> BackgroundData { get; set; } = [];

    public StageBackgroundFrameData? FrameData { get; set; }

    public StageBackgroundGroundData? GroundData { get; set; }

    public string SetName => GetObjectName();
}
