namespace SlimeFarm;

/// <summary>A walk of an actor. Slimes tire on the way.</summary>
public abstract class WalkCommand : CommandBase, IPausableCommand, IWalkListener
{
    /// <summary>Degrees of the hop at which the pulse of the speed begins, so that every walk sets out alike.</summary>
    const float FirstHop = 30;

    bool _isPaused;

    /// <summary>For those in a hurry; otherwise it is as fast as what the actor is doing.</summary>
    public float? Pace { get; init; }

    protected StageActorBase Actor { get; private set; } = null!;

    /// <summary>How much it tires compared with a plain walk.</summary>
    protected virtual float Effort => 1;

    /// <summary>Otherwise it goes on in the rhythm that it had.</summary>
    protected virtual bool BeginsWithFirstHop => true;

    public override void Execute(StageObjectBase actor, float deltaTime)
    {
        if (actor is not StageActorBase walker)
        {
            Cancel();
            return;
        }
        if (State == EStageCommandState.None)
        {
            State = EStageCommandState.Running;
            Actor = walker;
            if (BeginsWithFirstHop)
                walker.NavAgent.ResetRhythmTimerToDegrees(FirstHop);
            SetOut();
        }
        else if (State == EStageCommandState.Running)
        {
            WalkOn(deltaTime);
        }
    }

    public override void Cancel()
    {
        if (State == EStageCommandState.Running)
            Stop(EStageCommandState.Failed);
        State = EStageCommandState.Failed;
    }

    public void OnPause()
    {
        if (State != EStageCommandState.Running)
            return;
        _isPaused = true;
        Actor.NavAgent.StopForce();
        Actor.FSMBehavior.ChangeTo(EBehaviorType.Idle);
    }

    /// <summary>The emergency may have led the actor anywhere.</summary>
    public void OnResume()
    {
        _isPaused = false;
        if (State == EStageCommandState.Running)
            SetOut();
    }

    /// <summary>Finds the goal and goes there.</summary>
    protected abstract void SetOut();

    protected virtual void WalkOn(float deltaTime)
    {
        if (Actor.NavAgent.IsMoving)
            Tire(deltaTime);
        else
            End(EStageCommandState.Success);
    }

    protected virtual void OnStarted() => Actor.FSMBehavior.ChangeTo(EBehaviorType.Move);

    /// <summary>Walks to a point in the world, or to the last one on the way there.</summary>
    protected void GoTo(Vector2 worldPosition)
    {
        var agent = Actor.NavAgent;
        var goal = agent.AdjustValidPointForWorldPosition(worldPosition);
        if (agent.IsMoving && goal == agent.NextPoint)
            return; // asked for the same goal again, it would report it as reached
        if (Pace != null)
            agent.SetCustomSpeed(Pace);
        agent.SetDestination(goal, this);
    }

    protected void Tire(float deltaTime)
    {
        if (Actor is not StageActor_Slime slime || !slime.Status.Stats.TryGet(EStatusType.Fatigue, out var fatigue))
            return;
        var env = Services.Get<MasterData>().StageEnvData.Current;
        fatigue.AdjustStatus(env.GetFatiguePerSecondForMoving(slime.Context.Rarity) * deltaTime * Effort);
    }

    /// <summary>It has reached the goal that was set last.</summary>
    protected virtual void OnArrived() => End(EStageCommandState.Success);

    /// <summary>Breaks the walk off.</summary>
    protected void Stop(EStageCommandState state)
    {
        End(state);
        Actor.NavAgent.StopForce();
    }

    /// <summary>The walk is over, one way or the other.</summary>
    protected virtual void OnEnd() { }

    void IWalkListener.OnStarted() => OnStarted();

    void IWalkListener.OnReached() => OnArrived();

    void IWalkListener.OnFailed()
    {
        if (!_isPaused)
            End(EStageCommandState.Failed);
    }

    void End(EStageCommandState state)
    {
        if (State != EStageCommandState.Running)
            return;
        State = state;
        Actor.NavAgent.SetCustomSpeed(null);
        Actor.FSMBehavior.ChangeTo(EBehaviorType.Idle);
        OnEnd();
    }
}
