namespace SlimeFarm;

/// <summary>One buff at work on an object.</summary>
public sealed class BuffInstance(BuffData data)
{
    public BuffData Data => data;

    public int StackCount { get; set; } = 1;

    /// <summary>Game seconds; counts only when the buff has a duration.</summary>
    public float RemainingTime { get; internal set; } = data.Duration;

    /// <summary>Scaled engine time at which it began.</summary>
    public double AppliedTime { get; } = Clocks.Scaled.Now;

    public bool IsActive { get; internal set; } = true;
}
