namespace SlimeFarm;

/// <summary>The ground that the farm stands on.</summary>
public class StageBackgroundGroundData : StageSceneryData
{
    public Sprite? BackgroundGroundImage { get; set; }

    /// <summary>Terrace, lane and lawn, over which the strip lies as the front edge. Its footprint is the middle of the lane.</summary>
    public Sprite? LawnImage { get; set; }

    /// <summary>Of the grass at the feet of buildings, "#f4f9ff"; empty where it is green.</summary>
    public string TuftColor { get; set; } = "";

    /// <summary>
    /// What its lawn adds to the light of the night, where the usual light would colour it too much; 0 for the usual one.
    /// </summary>
    public Vector3 NightLight { get; set; }

    public Vector2 scrollSpeed { get; set; }

    /// <summary>In hundredths of a unit; 0 takes the picture's height.</summary>
    public int GroundHeight { get; set; }

    public string BackgroundGroundName => GetObjectName();

    public float GetGroundHeight() => GroundHeight > 0 ? GroundHeight / 100f : BackgroundGroundImage?.WorldSize.Y ?? 0;
}
