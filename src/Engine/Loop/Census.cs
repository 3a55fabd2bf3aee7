namespace SlimeFarm.Engine;

/// <summary>How much lives and runs at this moment. A long run watches that nothing of it grows without end.</summary>
/// <param name="Objects">In the scene, and the models of templates.</param>
/// <param name="Tweens">Under way, steps of sequences included.</param>
/// <param name="Waits">For a frame or a condition.</param>
/// <param name="Timers">Of the engine's clocks.</param>
/// <param name="FrameHandlers">Called in every frame.</param>
public readonly record struct Census(int Objects, int Tweens, int Waits, int Timers, int FrameHandlers)
{
    public static Census Take() => new(
        Scene.ObjectCount,
        Tween.RunningCount,
        Wait.Count,
        Clocks.Real.TimerCount + Clocks.Scaled.TimerCount,
        FrameLoop.EveryFrame.SubscriptionCount + FrameLoop.EndOfFrame.SubscriptionCount);
}
