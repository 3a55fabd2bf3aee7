namespace SlimeFarm.Engine;

/// <summary>Movements, waits and calls one after another, run as one tween. A long frame runs everything it skips, in order.</summary>
public sealed class Sequence : Tween
{
    readonly List<Step> _steps = [];
    double _position;
    double _joinAt;

    Sequence(object target) : base(target, 0) => Easing = Ease.Linear;

    public static Sequence For(object target) => new(target);

    /// <summary>Begins when everything before it has ended.</summary>
    public Sequence Append(Tween tween)
    {
        _joinAt = Seconds;
        return Join(tween);
    }

    /// <summary>Begins together with the step before it, or its own start delay later.</summary>
    public Sequence Join(Tween tween)
    {
        if (double.IsInfinity(tween.Length))
            throw new ArgumentException("An endless tween cannot be a step of a sequence.", nameof(tween));
        tween.IsStep = true;
        return Insert(new Step(_joinAt, _joinAt + tween.Length, tween, null));
    }

    public Sequence Wait(float seconds)
    {
        _joinAt = Seconds;
        Seconds += Math.Max(0, seconds);
        return this;
    }

    public Sequence Call(Action action)
    {
        _joinAt = Seconds;
        return CallAt(Seconds, action);
    }

    /// <summary>A call at a fixed time, whatever runs then; it can still be added while the sequence runs.</summary>
    public Sequence CallAt(double seconds, Action action) => Insert(new Step(seconds, seconds, null, action));

    internal override bool Moves(object? target)
    {
        if (base.Moves(target))
            return true;
        foreach (var step in _steps)
        {
            if (step.Tween is { IsPlaying: true } tween && tween.Moves(target))
                return true;
        }
        return false;
    }

    internal override void EndOn(object target, bool complete)
    {
        base.EndOn(target, complete);
        for (var i = 0; i < _steps.Count && IsActive; i++)
        {
            if (_steps[i].Tween is { IsPlaying: true } tween)
                tween.EndOn(target, complete);
        }
    }

    protected override void Apply(float part)
    {
        var to = Math.Clamp(part, 0, 1) * Seconds;
        if (to < _position)
        {
            GoBack(to);
            return;
        }
        do
        {
            _position = Math.Min(to, NextEdge());
            RunSteps();
        }
        while (_position < to && IsActive);
    }

    protected override void OnKilled()
    {
        for (var i = 0; i < _steps.Count; i++)
            _steps[i].Tween?.Kill();
    }

    /// <summary>Keeps the steps in the order of their start; equals stay in the order in which they were added.</summary>
    Sequence Insert(Step step)
    {
        var at = _steps.Count;
        while (at > 0 && _steps[at - 1].Start > step.Start)
            at--;
        _steps.Insert(at, step);
        Seconds = Math.Max(Seconds, step.End);
        return this;
    }

    /// <summary>The next time at which a step begins or ends: no frame may jump over it.</summary>
    double NextEdge()
    {
        var next = double.PositiveInfinity;
        foreach (var step in _steps)
        {
            if (step.Start > _position + Tolerance)
                return Math.Min(next, step.Start);
            if (step.End > _position + Tolerance)
                next = Math.Min(next, step.End);
        }
        return next;
    }

    void RunSteps()
    {
        var reached = _position + Tolerance;
        for (var i = 0; i < _steps.Count && _steps[i].Start <= reached && IsActive; i++)
        {
            var step = _steps[i];
            if (step.IsDone)
                continue;
            step.IsDone = step.End <= reached;
            Try(step.Call);
            step.Tween?.Seek(step.IsDone ? step.Tween.Length : _position - step.Start);
        }
    }

    /// <summary>Undoes the steps, the last one first. Calls only run on the way forth.</summary>
    void GoBack(double to)
    {
        _position = to;
        for (var i = _steps.Count - 1; i >= 0; i--)
        {
            var step = _steps[i];
            if (step.End < to)
                continue;
            step.IsDone = false;
            if (step.Tween is { HasBegun: true } tween)
                tween.Seek(Math.Max(0, to - step.Start));
        }
    }

    sealed class Step(double start, double end, Tween? tween, Action? call)
    {
        public double Start { get; private set; } = start;
        public double End { get; private set; } = end;
        public Tween? Tween => tween;
        public Action? Call => call;

        /// <summary>Over in this round.</summary>
        public bool IsDone { get; set; }

        public void Shift(double seconds)
        {
            Start += seconds;
            End += seconds;
        }
    }
}
