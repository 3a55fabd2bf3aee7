namespace SlimeFarm.Engine;

/// <summary>What can be said about a tween after its kind: speed, delay, rounds, clock and hooks.</summary>
public static class TweenSettings
{
    /// <param name="tween">Any tween; a sequence eases its whole course.</param>
    /// <param name="ease">Out-quad unless given; jumps, paths and sequences are linear.</param>
    /// <param name="strength">Overshoot of the back eases (1.70158), amplitude of the elastic ones (1).</param>
    /// <param name="period">Seconds of one elastic swing; 0.3 of the tween unless given.</param>
    public static T Ease<T>(this T tween, Ease ease, float? strength = null, float? period = null) where T : Tween
    {
        tween.Easing = ease;
        if (strength != null || period != null)
            (tween.OwnOptions.Strength, tween.OwnOptions.Period) = (strength, period);
        return tween;
    }

    /// <summary>Waits so many seconds before it begins.</summary>
    public static T After<T>(this T tween, float seconds) where T : Tween
    {
        tween.OwnOptions.Delay = Math.Max(0, seconds);
        return tween;
    }

    /// <summary>Runs on real time, which nothing stops.</summary>
    public static T Real<T>(this T tween) where T : Tween
    {
        tween.Clock = Clocks.Real;
        return tween;
    }

    /// <summary>Runs again from its start, so many times in all; without a number, until it is killed.</summary>
    public static T Repeat<T>(this T tween, int times = int.MaxValue) where T : Tween
    {
        tween.OwnOptions.Rounds = times == int.MaxValue ? double.PositiveInfinity : Math.Max(1, times);
        return tween;
    }

    /// <summary>Every second round runs backwards; each way counts as one.</summary>
    public static T BackAndForth<T>(this T tween, int times = int.MaxValue) where T : Tween
    {
        tween.OwnOptions.IsBackAndForth = true;
        return tween.Repeat(times);
    }

    /// <summary>After each frame of it; the hook may kill the tween.</summary>
    public static T OnUpdate<T>(this T tween, Action hook) where T : Tween
    {
        tween.OwnOptions.Updated += hook;
        return tween;
    }

    public static T OnComplete<T>(this T tween, Action hook) where T : Tween
    {
        tween.Completed += hook;
        return tween;
    }

    /// <summary>When it ends early, because it or its target was ended.</summary>
    public static T OnKill<T>(this T tween, Action hook) where T : Tween
    {
        tween.OwnOptions.Killed += hook;
        return tween;
    }

    /// <summary>Either way, after the other hooks: for whatever must be released.</summary>
    public static T OnEnd<T>(this T tween, Action hook) where T : Tween
    {
        tween.OwnOptions.Ended += hook;
        return tween;
    }
}

/// <summary>What is seldom said about a tween.</summary>
sealed class TweenOptions
{
    public static readonly TweenOptions Plain = new();

    public double Delay;
    public double Rounds = 1;
    public bool IsBackAndForth;
    public float? Strength;
    public float? Period;
    public Action? Updated;
    public Action? Killed;
    public Action? Ended;
}
