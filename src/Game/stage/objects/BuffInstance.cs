namespace SlimeFarm;

/// <summary>One buff at work on an object.</summary>
public sealed class BuffInstance(BuffData data, int initialStack = 1)
{
    public BuffData Data => data;

    /// <summary>So many times its modifiers of stats and moods count.</summary>
    public int StackCount => initialStack;

    /// <summary>Game seconds; counts only when the buff has a duration.</summary>
    public float RemainingTime { get; private set; } = data.Duration;

    /// <summary>On the scaled clock.</summary>
    public float AppliedTime { get; } = (float)Clocks.Scaled.Now;

    public bool IsActive { get; private set; } = true;

    public bool HasRunOut => data.Duration > 0 && RemainingTime <= 0;

    public void UpdateTime(float deltaTime)
    {
        if (data.Duration > 0)
            RemainingTime -= deltaTime;
        if (HasRunOut)
            Deactivate();
    }

    public void Deactivate() => IsActive = false;
}
