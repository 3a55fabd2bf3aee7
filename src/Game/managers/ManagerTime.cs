namespace SlimeFarm;

/// <summary>The simulation's clock. Scaled time stands still while anybody has paused it; real time never does.</summary>
public sealed class ManagerTime : IDisposable
{
    /// <summary>The slow ticker moves in steps of this length.</summary>
    const float SlowStep = 0.25f;

    readonly HashSet<object> _pauseSources = new(ReferenceEqualityComparer.Instance);
    readonly Func<bool> _isPaused;
    readonly IDisposable _frames;
    float _toSlowStep;

    public ManagerTime()
    {
        _isPaused = () => IsPaused;
        _frames = FrameLoop.EveryFrame.Subscribe(_ => Advance());
    }

    /// <summary>Scaled time, every frame: command runners, walking pulse, day and night.</summary>
    public ManagerTimeTicker UpdateTicker { get; } = new();

    /// <summary>Scaled time in slow steps: minds, stats, growth, buildings.</summary>
    public ManagerTimeTicker SlowUpdateTicker { get; } = new();

    /// <summary>Real time, which no pause stops: play time, hints.</summary>
    public ManagerTimeTicker RealtimeUpdateTicker { get; } = new();

    public bool IsPaused => _pauseSources.Count > 0;

    /// <summary>Time runs again when every source has resumed; pausing twice counts once.</summary>
    public void Pause(object? source)
    {
        if (source != null)
            _pauseSources.Add(source);
    }

    public void Resume(object? source)
    {
        if (source != null)
            _pauseSources.Remove(source);
    }

    public float GetCustomTimeScale() => UpdateTicker.CustomTimeScale;

    public void SetCustomTimeScale(float timeScale)
    {
        UpdateTicker.SetCustomTimeScale(timeScale);
        SlowUpdateTicker.SetCustomTimeScale(timeScale);
        RealtimeUpdateTicker.SetCustomTimeScale(timeScale);
    }

    /// <summary>The stage has ended: nobody listens any more, nothing holds the time, everything runs at its normal speed.</summary>
    public void Clear()
    {
        _pauseSources.Clear();
        UpdateTicker.Clear();
        SlowUpdateTicker.Clear();
        RealtimeUpdateTicker.Clear();
        SetCustomTimeScale(1);
        Clocks.Scaled.Scale = 1;
        _toSlowStep = 0;
    }

    public void Dispose() => _frames.Dispose();

    void Advance()
    {
        RealtimeUpdateTicker.Advance(Clocks.Real.Delta, static () => false);
        if (IsPaused)
            return;
        UpdateTicker.Advance(Clocks.Scaled.Delta, _isPaused);
        _toSlowStep += Clocks.Scaled.Delta;
        while (_toSlowStep >= SlowStep && !IsPaused)
        {
            _toSlowStep -= SlowStep;
            SlowUpdateTicker.Advance(SlowStep, _isPaused);
        }
    }
}
