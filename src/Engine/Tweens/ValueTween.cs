namespace SlimeFarm.Engine;

/// <summary>Runs any value from a start to a goal; both are asked for when the movement begins.</summary>
sealed class ValueTween<TTarget, T>(
    TTarget target, Func<TTarget, T> start, Func<T, T> goal, float seconds, Action<TTarget, T> set, Func<T, T, float, T> blend)
    : Tween(target, seconds) where TTarget : class where T : struct
{
    T _from;
    T _to;

    protected override void Begin()
    {
        _from = start(target);
        _to = goal(_from);
    }

    protected override void Apply(float part) => set(target, blend(_from, _to, part));
}

/// <summary>Lets time pass.</summary>
sealed class WaitTween(object target, float seconds) : Tween(target, seconds)
{
    protected override void Apply(float part) { }
}
