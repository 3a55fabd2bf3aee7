namespace SlimeFarm;

/// <summary>One buff at work on an object.</summary>
public sealed class BuffInstance(BuffData data)
{
    public BuffData Data => data;

    /// <summary>Game seconds; counts only when the buff has a duration.</summary>
    public float RemainingTime { get; internal set; } = data.Duration;

    public bool IsActive { get; internal set; } = true;
}
