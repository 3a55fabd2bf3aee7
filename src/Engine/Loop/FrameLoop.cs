using R3;

namespace SlimeFarm.Engine;

/// <summary>One frame of everything, in its fixed order. The program, the tests and the playtest tool all step it by hand.</summary>
public static class FrameLoop
{
    static MainThread _mainThread = new();

    /// <summary>Number of the running frame.</summary>
    public static long Frame { get; private set; }

    /// <summary>Once a frame, after the late updates: followers, copies of other pictures.</summary>
    public static readonly Signal<Unit> EndOfFrame = new();

    /// <summary>Once a frame, with the updates.</summary>
    public static readonly Signal<Unit> EveryFrame = new();

    /// <summary>Runs one frame that took so many real seconds. The caller feeds the input before and draws after.</summary>
    public static void Step(float seconds)
    {
        SynchronizationContext.SetSynchronizationContext(_mainThread);
        Frame++;
        Input.BeginFrame();
        Ui.Update();
        Clocks.Advance(seconds);
        _mainThread.RunCalls();
        Clocks.RingAlarms();
        Mixer.Update();
        Wait.Run();
        Scene.RunFirstFrames();
        EveryFrame.Publish(Unit.Default);
        Scene.RunUpdates();
        Tween.RunAll();
        Scene.RunAnimations();
        Scene.RunLateUpdates();
        EndOfFrame.Publish(Unit.Default);
        Ui.Layout();
    }

    /// <summary>
    /// Until the result is disposed, what the calling thread awaits goes on in the main loop. Whoever has called <see cref="Reset"/> or
    /// <see cref="Step"/> is there already, except a test: its runner takes away what its constructor has set.
    /// </summary>
    public static MainThread.Stay Enter() => new(_mainThread);

    /// <summary>A wait that is begun outside the loop would go on in another thread, beside the frames.</summary>
    internal static void EnsureInside()
    {
        if (SynchronizationContext.Current != _mainThread)
            throw new InvalidOperationException("A wait was begun outside the main loop; call FrameLoop.Enter() first.");
    }

    /// <summary>
    /// Forgets everything that runs: a fresh start for the program or a test. The calling thread is the main loop from now on.
    /// </summary>
    public static void Reset()
    {
        SynchronizationContext.SetSynchronizationContext(_mainThread = new MainThread());
        Frame = 0;
        Ui.Reset();
        Services.Clear();
        Scene.Reset();
        StageView.Reset();
        Wait.Reset();
        Tween.Reset();
        Clocks.Reset();
        Mixer.Reset();
        Input.Reset();
        EveryFrame.Clear();
        EndOfFrame.Clear();
        ObservableSystem.DefaultTimeProvider = Clocks.Scaled;
        ObservableSystem.RegisterUnhandledExceptionHandler(e => Log.Exception(e, "An event's handler failed"));
    }
}
