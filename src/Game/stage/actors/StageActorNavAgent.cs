namespace SlimeFarm;

/// <summary>
/// An actor's way of walking: one goal at a time, at the speed of what it is doing, in the rhythm of its hops. A goal's callbacks run at
/// most once, never both the reached and the failed one, and may ask for the next goal.
/// </summary>
public sealed class StageActorNavAgent
{
    const float LastStep = 0.02f;

    readonly StageActorBase _owner;
    readonly float _rhythmFrequency;
    readonly float _rhythmAmplitude;
    readonly Action _onNavigationStarted;
    readonly Action<bool> _onEnded;

    (Vector2 Target, IWalkListener Listener) _walk;

    /// <summary>Who would hear that the walk has failed; nobody once it is over.</summary>
    IWalkListener? _waiting;

    float? _customSpeed;
    float _baseSpeed;
    float _rhythmTimer;
    (float Stopping, float Slowing) _original = (0.1f, 0.12f);

    public StageActorNavAgent(StageActorBase owner, StageActorData data, NavMap navMap)
    {
        (_owner, _onNavigationStarted, _onEnded) = (owner, OnNavigationStarted, OnEnded);
        Agent = owner.Object.GetOrAdd<NavAgent>();
        Agent.Map = navMap;
        Agent.Stop();
        _rhythmFrequency = FindRhythm(owner, data);
        _rhythmAmplitude = data.MovingRhythmAmplitude;
        Agent.MaxForce = 2 * _rhythmFrequency;
        ResetAgentDistance();
    }

    public NavAgent Agent { get; }

    public NavMap NavMap => Agent.Map!;

    public bool IsMoving => Agent.HasPath;

    public float StoppingDistance => Agent.StoppingDistance;

    /// <summary>Where it is heading, in the world; where it stands when it isn't walking.</summary>
    public Vector2 NextPoint => Agent.Goal;

    /// <summary>Sets out for a point in the world. Who <see cref="IsClose"/> has reached it inside the call, without a start.</summary>
    public void SetDestination(Vector2 targetWorldPosition, Action? onStart, Action? onReached, Action? onFailed) =>
        SetDestination(targetWorldPosition, new Callbacks(onStart, onReached, onFailed));

    /// <inheritdoc cref="SetDestination(Vector2, Action?, Action?, Action?)"/>
    public void SetDestination(Vector2 targetWorldPosition, IWalkListener listener)
    {
        Agent.Speed = _baseSpeed = _customSpeed ?? _owner.GetSpeedByBehaviorType();
        if (IsClose(targetWorldPosition))
        {
            if (!IsHeadingFor(targetWorldPosition))
                Agent.Stop();
            OnDestinationReached(listener);
            return;
        }
        (_walk, _waiting) = ((targetWorldPosition, listener), listener);
        _owner.Viewer.LookAt(targetWorldPosition);
        if (!Agent.Go(targetWorldPosition, _onEnded, _onNavigationStarted))
            OnDestinationInvalid();
    }

    /// <summary>It is there, or on its way to exactly that point.</summary>
    public bool IsClose(Vector2 targetPosition) => IsHeadingFor(targetPosition) || IsAt(targetPosition);

    public bool IsMovingDirectionRight() => _owner.GetWorldPosition().X < Agent.Goal.X;

    /// <summary>1 to the right, otherwise -1.</summary>
    public float GetMovingDirection() => IsMovingDirectionRight() ? 1 : -1;

    /// <summary>The walk has failed, but it rolls out for a last little step.</summary>
    public void StopSmooth(Action? onComplete)
    {
        var place = _owner.GetWorldPosition();
        var end = IsMoving && Agent.Goal != place ? place + LastStep * Vector2.Normalize(Agent.Goal - place) : place;
        OnDestinationInvalid();
        Agent.Stop();
        if (end != place)
            _owner.Viewer.LookAt(end);
        if (!Agent.Go(end, _ => Arrive(onComplete)))
            Arrive(onComplete);
    }

    /// <summary>Stands still at once; the walk has failed.</summary>
    public void StopForce()
    {
        SetCustomSpeed(null);
        Agent.Stop();
        OnDestinationInvalid();
    }

    /// <summary>Switched off, it leaves the actor's place to others: seats, drags, shows.</summary>
    public void SetActive(bool active)
    {
        if (!active)
            Halt();
        Agent.Enabled = active;
    }

    /// <summary>
    /// For walks from now on, instead of the speed of what the actor is doing. Who is in a hurry sets <see cref="WalkCommand.Pace"/>, which
    /// ends with its walk: it must not outlast the errand.
    /// </summary>
    public void SetCustomSpeed(float? speed) => _customSpeed = speed;

    /// <summary>Without the rhythm of the hops.</summary>
    public float GetCustomSpeed() => _customSpeed ?? _baseSpeed;

    /// <summary>How close to the goal it stops and slows down, from now on or only until the next reset.</summary>
    public void SetAgentDistance(float stoppingDistance, float slowingDistance, bool isOriginal)
    {
        if (isOriginal)
            _original = (stoppingDistance, slowingDistance);
        (Agent.StoppingDistance, Agent.SlowingDistance) = (stoppingDistance, slowingDistance);
    }

    public (float Stopping, float Slowing) GetAgentDistance() => (Agent.StoppingDistance, Agent.SlowingDistance);

    public void ResetAgentDistance() => SetAgentDistance(_original.Stopping, _original.Slowing, isOriginal: false);

    /// <summary>Lets the pulse of the speed go on from an angle of its wave.</summary>
    public void ResetRhythmTimerToDegrees(float degrees) => ResetRhythmTimer(degrees / 360);

    /// <summary>The same from a part of a round.</summary>
    public void ResetRhythmTimer(float ratio) => _rhythmTimer = ratio / _rhythmFrequency;

    /// <summary>A slime is fast in the air and slow on the ground: its speed swings once in each hop.</summary>
    public void UpdateRhythmicMovement(float deltaTime)
    {
        if (!IsMoving)
            return;
        _rhythmTimer += deltaTime;
        Agent.Speed = _baseSpeed * (1 + _rhythmAmplitude * MathF.Sin(MathF.Tau * _rhythmFrequency * _rhythmTimer));
    }

    /// <summary>The point itself, or else the nearest one in the yard.</summary>
    public Vector2 AdjustValidPointForWorldPosition(Vector2 targetWorldPosition) => NavMap.Clamp(targetWorldPosition);

    /// <summary>For hops to the side: the place on the farm, or the last one before its fence.</summary>
    public float KeepInYard(float x)
    {
        var world = _owner.RootTransform.ToWorld(new Vector2(x, 0));
        return NavMap.Contains(world) ? x : _owner.RootTransform.ToLocal(NavMap.Clamp(world)).X;
    }

    static float FindRhythm(StageActorBase owner, StageActorData data)
    {
        if (data.MovingRhythmFrequency > 0)
            return data.MovingRhythmFrequency;
        var hop = owner.Animator.GetAnimationClipLength(AnimNamesHash.Move);
        return hop > 0 ? 1 / hop : 1;
    }

    bool IsHeadingFor(Vector2 place) => IsMoving && place == Agent.Goal;

    bool IsAt(Vector2 place) => Vector2.Distance(_owner.GetWorldPosition(), place) <= StoppingDistance;

    void OnNavigationStarted()
    {
        _owner.Perch = null;
        _walk.Listener.OnStarted();
        if (IsMoving)
            _owner.Animator.Play(AnimNamesHash.Move);
    }

    void OnEnded(bool isReached)
    {
        if (isReached)
        {
            OnDestinationReached(_walk.Listener);
            return;
        }
        WorldMessageBroker.Publish(new StageActorNaviError(_owner, _walk.Target));
        OnDestinationInvalid();
    }

    void OnDestinationReached(IWalkListener listener)
    {
        _waiting = null;
        _owner.Animator.Play(AnimNamesHash.Idle);
        listener.OnReached();
    }

    void Arrive(Action? onReached)
    {
        _owner.Animator.Play(AnimNamesHash.Idle);
        onReached?.Invoke();
    }

    void OnDestinationInvalid()
    {
        var waiting = _waiting;
        _waiting = null;
        waiting?.OnFailed();
    }

    /// <summary>Stands still without telling anybody.</summary>
    void Halt()
    {
        Agent.Stop();
        _waiting = null;
    }

    sealed class Callbacks(Action? onStart, Action? onReached, Action? onFailed) : IWalkListener
    {
        public void OnStarted() => onStart?.Invoke();

        public void OnReached() => onReached?.Invoke();

        public void OnFailed() => onFailed?.Invoke();
    }
}
