namespace SlimeFarm.Engine;

/// <summary>
/// A movement over time, started by the call that creates it. It belongs to a target, dies with it, and ends exactly one way: complete
/// or killed. Nothing changes before the next tween pass, and what it starts from is read when its time begins.
/// </summary>
public abstract partial class Tween
{
    /// <summary>What rounding leaves of a frame: nothing waits one more frame for it.</summary>
    protected const double Tolerance = 1e-5;

    readonly long _born = FrameLoop.Frame;
    State _state;
    bool _isFrozen;
    double _time;
    double _round;
    TaskCompletionSource? _ended;

    protected Tween(object target, double seconds)
    {
        Target = target;
        Seconds = Math.Max(0, seconds);
        Running.Add(this);
    }

    enum State : byte { Active, Complete, Killed }

    public object Target { get; }

    /// <summary>Neither complete nor killed.</summary>
    public bool IsActive => _state == State.Active;

    /// <summary>Active, and its start delay is over.</summary>
    public bool IsPlaying => IsActive && HasBegun;

    /// <summary>The whole time in seconds, all rounds and the start delay included.</summary>
    public double Length => Options.Delay + (Seconds == 0 ? 0 : Seconds * Options.Rounds);

    internal Clock Clock { get; set; } = Clocks.Scaled;

    internal Ease Easing { get; set; } = Ease.OutQuad;

    internal Action? Completed { get; set; }

    /// <summary>For changing them. Most tweens never do, and share the plain ones.</summary>
    internal TweenOptions OwnOptions => Options == TweenOptions.Plain ? Options = new TweenOptions() : Options;

    internal bool HasBegun { get; private set; }

    /// <summary>Length of one round.</summary>
    protected double Seconds { get; set; }

    TweenOptions Options { get; set; } = TweenOptions.Plain;

    /// <summary>Ends it where it is.</summary>
    public void Kill()
    {
        if (!IsActive)
            return;
        _isFrozen = true;
        Finish(State.Killed);
    }

    /// <summary>Jumps to the end; calls on the way still run. An endless one has no end and is killed.</summary>
    public void Complete()
    {
        if (!IsActive)
            return;
        Options.Updated = null; // it may be the caller
        if (double.IsInfinity(Length))
            Kill();
        else
            SeekSafely(Length);
        _isFrozen = true;
    }

    /// <summary>Completes when the tween has ended, either way.</summary>
    public Task Finished(CancellationToken token = default)
    {
        FrameLoop.EnsureInside();
        return IsActive ? (_ended ??= new TaskCompletionSource()).Task.WaitAsync(token) : Task.CompletedTask;
    }

    /// <summary>Shows the state at a time since the start and ends the tween when that is its end.</summary>
    internal void Seek(double time)
    {
        var isOver = time + Tolerance >= Length;
        var isTooEarly = !isOver && time < Options.Delay && !HasBegun;
        if (_isFrozen || isTooEarly || !TryBegin())
            return;
        Show(Math.Max(0, time - Options.Delay), isOver);
        Try(Options.Updated);
        if (isOver && IsActive)
            Finish(State.Complete);
    }

    /// <summary>Reads what the movement starts from.</summary>
    protected virtual void Begin() { }

    /// <summary>Shows the state at a part of the way: 0 is the start, 1 the end; some eases go beyond.</summary>
    protected abstract void Apply(float part);

    protected virtual void OnKilled() { }

    /// <summary>Runs a hook; what it throws must not keep others from running.</summary>
    protected static void Try(Action? hook)
    {
        try
        {
            hook?.Invoke();
        }
        catch (Exception e)
        {
            Log.Exception(e, "A tween's hook failed");
        }
    }

    bool TryBegin()
    {
        if (HasBegun)
            return true;
        if (IsDead(Target))
        {
            Kill();
            return false;
        }
        HasBegun = true;
        Begin();
        return !_isFrozen;
    }

    void Show(double time, bool isOver)
    {
        if (Seconds == 0)
        {
            Apply(1);
            return;
        }
        var round = isOver ? Options.Rounds - 1 : Math.Floor(time / Seconds);
        for (; _round < round; _round++)
        {
            ShowRound(1);
            if (!Options.IsBackAndForth)
                ShowRound(0);
        }
        _round = round;
        ShowRound(isOver ? 1 : (float)(time / Seconds - round));
    }

    void ShowRound(float part)
    {
        if (_isFrozen)
            return;
        var isWayBack = Options.IsBackAndForth && _round % 2 == 1;
        Apply(Easing.At(isWayBack ? 1 - part : part, Options.Strength, Options.Period / (float)Seconds ?? 0.3f));
    }

    void SeekSafely(double time)
    {
        try
        {
            Seek(time);
        }
        catch (Exception e)
        {
            Log.Exception(e, $"A tween of {Target} failed");
            Kill();
        }
    }

    void Finish(State end)
    {
        _state = end;
        if (end == State.Killed)
            OnKilled();
        Try(end == State.Killed ? Options.Killed : Completed);
        Try(Options.Ended);
        _ended?.TrySetResult();
    }
}
