namespace SlimeFarm.Engine;

/// <summary>
/// Walks its object straight to a goal on the map, in scaled time. Switched off it never touches the position: then seats, drags and
/// shows move the object.
/// </summary>
public sealed class NavAgent : Component, IUpdate
{
    const float Arrived = 0.001f;

    Action? _started;
    Action<bool>? _ended;
    bool _hasStarted;
    float _currentSpeed;

    public NavMap? Map { get; set; }

    /// <summary>Units per second at full pace.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>How fast it gains and loses speed, in units per second and second.</summary>
    public float MaxForce { get; set; } = 4;

    /// <summary>It stops this close to the goal.</summary>
    public float StoppingDistance { get; set; } = 0.1f;

    /// <summary>It slows down from here on.</summary>
    public float SlowingDistance { get; set; } = 0.12f;

    /// <summary>Goal of the last walk; after a stop its own position.</summary>
    public Vector2 Goal { get; private set; }

    public bool HasPath { get; private set; }

    /// <summary>Sets out for a point and silently forgets the walk before. Without a map, or switched off, it refuses with false.</summary>
    /// <param name="goal">In the world.</param>
    /// <param name="ended">Called once, in a later frame: reached, or off the map. It may begin the next walk.</param>
    /// <param name="started">Called after the first step.</param>
    public bool Go(Vector2 goal, Action<bool>? ended = null, Action? started = null)
    {
        if (Map == null || !IsRunning)
            return false;
        Goal = goal;
        HasPath = true;
        _hasStarted = false;
        (_started, _ended) = (started, ended);
        return true;
    }

    /// <summary>Stands still at once; the walk gets no answer.</summary>
    public void Stop()
    {
        HasPath = false;
        _currentSpeed = 0;
        Goal = Transform.Position;
        (_started, _ended) = (null, null);
    }

    public void Update()
    {
        var seconds = Clocks.Scaled.Delta;
        if (!HasPath || seconds <= 0 || Map == null)
            return;
        var place = Transform.Position;
        if (!_hasStarted && !(Map.Contains(Goal) && Map.Contains(place)))
        {
            End(isReached: false);
            return;
        }
        Walk(place, seconds);
        if (!_hasStarted)
            Begin();
        else if (Vector2.Distance(Transform.Position, Goal) <= Math.Max(StoppingDistance, Arrived))
            End(isReached: true);
    }

    protected override void OnDisabled() => Stop();

    void Walk(Vector2 place, float seconds)
    {
        var way = Goal - place;
        var distance = way.Length();
        if (distance == 0)
            return;
        var pace = Speed * Math.Min(1, distance / Math.Max(SlowingDistance, Arrived));
        _currentSpeed += Math.Clamp(pace - _currentSpeed, -MaxForce * seconds, MaxForce * seconds);
        Transform.Position = place + way * Math.Min(_currentSpeed * seconds / distance, 1);
    }

    void Begin()
    {
        _hasStarted = true;
        _started?.Invoke();
    }

    void End(bool isReached)
    {
        var ended = _ended;
        Stop();
        ended?.Invoke(isReached);
    }
}
