namespace SlimeFarm;

/// <summary>A plan in an actor's mind, and when it last followed it.</summary>
public sealed class AIPlanRuntimeData(AIPlan plan)
{
    public AIPlan plan { get; } = plan;

    /// <summary>In seconds of the mind's own clock.</summary>
    public float lastExecutedTime { get; set; }
}
