namespace SlimeFarm;

/// <summary>Which objects on the farm came with which shared pack of decorations.</summary>
public sealed class GameStageDataPlayer_SteamUGC
{
    public Dictionary<ulong, HashSet<int>> DecorationPackApplied { get; set; } = [];
}
