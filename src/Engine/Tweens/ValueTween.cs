namespace SlimeFarm.Engine;

/// <summary>Runs any value from a start to a goal.</summary>
sealed class ValueTween<TTarget, T>(TTarget target, T from, T to, float seconds, Action<TTarget, T> set, Func<T, T, float, T> blend)
    : Tween(target, seconds) where TTarget : class where T : struct
{
    /// <summary>Asked for the start when the movement begins.</summary>
    public Func<TTarget, T>? Start { get; init; }

    /// <summary>Asked then for the goal, from the start and the goal that was given.</summary>
    public Func<T, T, T>? Goal { get; init; }

    protected override void Begin()
    {
        from = Start?.Invoke((TTarget)Target) ?? from;
        to = Goal?.Invoke(from, to) ?? to;
    }

    protected override void Apply(float part) => set((TTarget)Target, blend(from, to, part));
}

/// <summary>Lets time pass.</summary>
sealed class WaitTween(object target, float seconds) : Tween(target, seconds)
{
    protected override void Apply(float part) { }
}
