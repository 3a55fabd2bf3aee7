namespace SlimeFarm;

/// <summary>A merge machine: which two slimes it has called, how far it is, and what comes out.</summary>
public sealed class Data_BuildingSlimeMerge : Data_BuildingBase
{
    /// <summary>Ready waits for the slimes, then the show runs, then the result waits for the player. Saves hold the numbers.</summary>
    public enum ESlimeMergeState { None, InMergeProgress, MergeCompleted, Ready }

    public ESlimeMergeState State { get; set; }

    /// <summary>Game seconds that the show still takes.</summary>
    public float RemainTimeToMerge { get; set; }

    public string ResultSlimeGuid { get; set; } = "";

    public ERarity ResultRarity { get; set; }

    public int LeftSlimeId { get; set; }

    /// <summary>It stands at its place beside the machine.</summary>
    public bool LeftSlimeReady { get; set; }

    public int RightSlimeId { get; set; }

    public bool RightSlimeReady { get; set; }

    public void Clear()
    {
        (State, RemainTimeToMerge, ResultSlimeGuid, ResultRarity) = (ESlimeMergeState.None, 0, "", ERarity.Common);
        (LeftSlimeId, LeftSlimeReady, RightSlimeId, RightSlimeReady) = (0, false, 0, false);
    }
}
