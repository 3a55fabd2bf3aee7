using R3;

namespace SlimeFarm.Engine;

/// <summary>
/// Walks its object straight to a goal on the map, in scaled time. Switched off it never touches the position: then seats, drags and
/// shows move the object.
/// </summary>
public sealed class NavAgent : Component, IUpdate
{
    const float Arrived = 0.001f;

    Action<bool>? _answer;
    bool _hasStarted;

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

    public float RemainingDistance => HasPath ? Vector2.Distance(Transform.Position, Goal) : 0;

    public float CurrentSpeed { get; private set; }

    /// <summary>Where it walked last, as a vector of length 1.</summary>
    public Vector2 Direction { get; private set; }

    /// <summary>The first step of a walk is done.</summary>
    public Signal<Unit> Started { get; } = new();

    /// <summary>A corner of the way is passed; the first one is where the walk began.</summary>
    public Signal<Vector2> PointPassed { get; } = new();

    /// <summary>Comes before the walk's own answer, so that the answer may begin the next walk.</summary>
    public Signal<Unit> Reached { get; } = new();

    /// <summary>Goal or walker are off the map. Comes after the walk's own answer, unless that began the next walk.</summary>
    public Signal<Unit> Missed { get; } = new();

    /// <summary>
    /// Sets out for a point and silently forgets the walk before. The answer comes once, in a later frame: reached or not. Without a map,
    /// or switched off, it refuses with false.
    /// </summary>
    public bool Go(Vector2 goal, Action<bool>? answer = null)
    {
        if (Map == null || !IsRunning)
            return false;
        Goal = goal;
        HasPath = true;
        _hasStarted = false;
        _answer = answer;
        return true;
    }

    /// <summary>Stands still at once; the walk gets no answer.</summary>
    public void Stop()
    {
        HasPath = false;
        CurrentSpeed = 0;
        Goal = Transform.Position;
        _answer = null;
    }

    public void Update()
    {
        var seconds = Clocks.Scaled.Delta;
        if (!HasPath || seconds <= 0 || Map == null)
            return;
        var place = Transform.Position;
        if (!_hasStarted && !(Map.Contains(Goal) && Map.Contains(place)))
        {
            Miss();
            return;
        }
        Walk(place, seconds);
        if (!_hasStarted)
            Announce(place);
        else if (RemainingDistance <= Math.Max(StoppingDistance, Arrived))
            Arrive();
    }

    protected override void OnDisabled() => Stop();

    void Walk(Vector2 place, float seconds)
    {
        var way = Goal - place;
        var distance = way.Length();
        if (distance == 0)
            return;
        var pace = Speed * Math.Min(1, distance / Math.Max(SlowingDistance, Arrived));
        CurrentSpeed += Math.Clamp(pace - CurrentSpeed, -MaxForce * seconds, MaxForce * seconds);
        Direction = way / distance;
        Transform.Position = place + Direction * Math.Min(CurrentSpeed * seconds, distance);
    }

    void Announce(Vector2 start)
    {
        _hasStarted = true;
        Started.Publish(Unit.Default);
        PointPassed.Publish(start);
    }

    void Arrive()
    {
        var answer = _answer;
        var goal = Goal;
        Stop();
        Goal = goal;
        Reached.Publish(Unit.Default);
        answer?.Invoke(true);
    }

    void Miss()
    {
        var answer = _answer;
        Stop();
        answer?.Invoke(false);
        if (!HasPath)
            Missed.Publish(Unit.Default);
    }
}
