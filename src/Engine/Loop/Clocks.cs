namespace SlimeFarm.Engine;

/// <summary>The engine's clocks. The stage's own simulation clock is built on <see cref="Scaled"/> by the game.</summary>
public static class Clocks
{
    /// <summary>Scaled engine time: tweens, sprite animation, most waits on the stage. It stands still at scale 0.</summary>
    public static readonly Clock Scaled = new();

    /// <summary>Real time that nothing stops: panels, notices, double clicks, sounds.</summary>
    public static readonly Clock Real = new();

    /// <summary>The date and time of the player's day, for save dates and time away. Tests and long runs set their own.</summary>
    public static TimeProvider Wall { get; set; } = TimeProvider.System;

    /// <summary>Local date and time on the player's wall.</summary>
    public static DateTime LocalNow => Wall.GetLocalNow().DateTime;

    internal static void Advance(float seconds)
    {
        Real.Advance(seconds);
        Scaled.Advance(seconds);
    }

    internal static void RingAlarms()
    {
        Real.RingAlarms();
        Scaled.RingAlarms();
    }

    internal static void Reset()
    {
        Real.Reset();
        Scaled.Reset();
        Wall = TimeProvider.System;
    }
}
