namespace SlimeFarm;

/// <summary>A garden and how long it still takes to its next gift. A new one has a gift at once.</summary>
public sealed class Data_BuildingGarden : Data_BuildingBase
{
    /// <summary>Game seconds until the gift is ready.</summary>
    public float ElapsedTime { get; set; }

    /// <summary>Game seconds from the last gift to the next.</summary>
    public float ElapsedTimeMax { get; set; }

    public bool IsReady => ElapsedTime <= 0;

    /// <summary>How much of the waiting is left, from 1 to 0.</summary>
    public float ProgressRatio => IsReady ? 0 : ElapsedTime / ElapsedTimeMax;
}
