namespace SlimeFarm;

/// <summary>The border around the farm in frame mode.</summary>
public class StageBackgroundFrameData : StageSceneryData
{
    public Sprite? BackgroundFrameImage { get; set; }

    public string BackgroundFrameName => GetObjectName();
}
