namespace SlimeFarm.Engine;

/// <summary>
/// A clock that moves only when the frame loop moves it. Being a <see cref="TimeProvider"/>, it drives delays and R3's timers as well.
/// </summary>
public sealed class Clock : TimeProvider
{
    readonly PriorityQueue<Alarm, (long Due, long Order)> _alarms = new();
    long _ticks;
    long _order;
    float _scale = 1;

    /// <summary>Seconds since the start, as this clock counts them.</summary>
    public double Now => _ticks / (double)TimeSpan.TicksPerSecond;

    /// <summary>Seconds that the running frame took, as this clock counts them.</summary>
    public float Delta { get; private set; }

    /// <summary>Speed of this clock; 0 stops it.</summary>
    public float Scale
    {
        get => _scale;
        set => _scale = Math.Max(0, value);
    }

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override long GetTimestamp() => _ticks;

    public override DateTimeOffset GetUtcNow() => new(_ticks, TimeSpan.Zero);

    /// <summary>Completes after so many seconds of this clock.</summary>
    public Task Delay(float seconds, CancellationToken token = default)
    {
        FrameLoop.EnsureInside();
        return Task.Delay(Span(seconds), this, token);
    }

    /// <summary>Runs an action once, so many seconds from now, unless the returned handle is disposed before.</summary>
    public IDisposable After(float seconds, Action action) => CreateTimer(_ => action(), null, Span(seconds), Timeout.InfiniteTimeSpan);

    /// <summary>Runs an action again and again; the first time after one period, or after <paramref name="first"/> seconds.</summary>
    public IDisposable Every(float period, Action action, float? first = null) =>
        CreateTimer(_ => action(), null, Span(first ?? period), Span(period));

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var alarm = new Alarm(this, callback, state);
        alarm.Change(dueTime, period);
        return alarm;
    }

    internal int TimerCount => _alarms.Count;

    internal void Advance(float seconds)
    {
        Delta = seconds * _scale;
        _ticks += (long)(Delta * (double)TimeSpan.TicksPerSecond);
    }

    /// <summary>Rings every alarm that has come due, the earliest first; a long frame rings a repeating one several times.</summary>
    internal void RingAlarms()
    {
        while (_alarms.TryPeek(out var alarm, out var key) && key.Due <= _ticks)
        {
            _alarms.Dequeue();
            alarm.Ring(key.Due);
        }
    }

    internal void Reset()
    {
        _alarms.Clear();
        _ticks = 0;
        Delta = 0;
        _scale = 1;
    }

    static TimeSpan Span(float seconds) => TimeSpan.FromSeconds(Math.Max(0, seconds));

    sealed class Alarm(Clock clock, TimerCallback callback, object? state) : ITimer
    {
        long _due = long.MaxValue;
        long _period;

        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            _period = period > TimeSpan.Zero ? period.Ticks : 0;
            if (dueTime < TimeSpan.Zero)
                _due = long.MaxValue;
            else
                Schedule(clock._ticks + dueTime.Ticks);
            return true;
        }

        public void Ring(long due)
        {
            if (due != _due)
                return; // it was changed or disposed after it had been queued
            if (_period > 0)
                Schedule(due + _period);
            else
                _due = long.MaxValue;
            try
            {
                callback(state);
            }
            catch (Exception e)
            {
                Log.Exception(e, "A timer's action failed");
            }
        }

        public void Dispose() => _due = long.MaxValue;

        public ValueTask DisposeAsync()
        {
            Dispose();
            return ValueTask.CompletedTask;
        }

        void Schedule(long due)
        {
            _due = due;
            clock._alarms.Enqueue(this, (due, clock._order++));
        }
    }
}
