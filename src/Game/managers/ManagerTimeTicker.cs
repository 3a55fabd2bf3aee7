namespace SlimeFarm;

/// <summary>One beat of the simulation: turns the flow of time into steps of exactly 0.1 s and of exactly a second.</summary>
public sealed class ManagerTimeTicker
{
    const float Tenth = 0.1f;

    readonly Handlers _step = new("step");
    readonly Handlers _tenth = new("0.1 s");
    readonly Handlers _second = new("second");
    float _toTenth, _toSecond;

    /// <summary>Speed of this ticker; 0 stops it.</summary>
    public float CustomTimeScale { get; private set; } = 1;

    /// <summary>With the length of each step.</summary>
    public event Action<float> OnTick { add => _step.Add(value); remove => _step.Remove(value); }

    /// <summary>Exactly 0.1 for every tenth of a second that has passed.</summary>
    public event Action<float> On10TickInOneSecond { add => _tenth.Add(value); remove => _tenth.Remove(value); }

    /// <summary>Exactly 1 for every second that has passed.</summary>
    public event Action<float> OnTickSec { add => _second.Add(value); remove => _second.Remove(value); }

    public void SetCustomTimeScale(float scale) => CustomTimeScale = Math.Max(0, scale);

    /// <summary>Lets time pass. A pause that a handler begins holds back what is still due.</summary>
    public void Advance(float seconds, Func<bool> isPaused)
    {
        seconds *= CustomTimeScale;
        if (seconds <= 0)
            return;
        _step.Call(seconds);
        _toTenth += seconds;
        while (_toTenth >= Tenth && !isPaused())
        {
            _toTenth -= Tenth;
            _tenth.Call(Tenth);
        }
        _toSecond += seconds;
        while (_toSecond >= 1 && !isPaused())
        {
            _toSecond -= 1;
            _second.Call(1);
        }
    }

    /// <summary>Forgets every handler and what has not made a full step yet.</summary>
    public void Clear()
    {
        foreach (var handlers in new[] { _step, _tenth, _second })
            handlers.Clear();
        (_toTenth, _toSecond) = (0, 0);
    }

    /// <summary>Handlers by identity. One that throws is logged, the next ones still run.</summary>
    sealed class Handlers(string beat)
    {
        Action<float>[] _all = [];

        public void Add(Action<float> handler) => _all = [.. _all, handler];

        public void Remove(Action<float> handler)
        {
            var at = Array.IndexOf(_all, handler);
            if (at >= 0)
                _all = [.. _all[..at], .. _all[(at + 1)..]];
        }

        public void Clear() => _all = [];

        public void Call(float step)
        {
            foreach (var handler in _all)
            {
                try
                {
                    handler(step);
                }
                catch (Exception e)
                {
                    Log.Exception(e, $"A handler of the clock's {beat} failed");
                }
            }
        }
    }
}
