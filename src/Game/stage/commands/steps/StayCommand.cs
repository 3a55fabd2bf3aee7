namespace SlimeFarm;

/// <summary>Keeps an actor at one thing for a while: asleep, or lying sick.</summary>
public abstract class StayCommand(EBehaviorType behavior) : CommandBase, IPausableCommand
{
    protected StageActorBase Actor { get; private set; } = null!;

    public override void Execute(StageObjectBase actor, float deltaTime)
    {
        if (actor is not StageActorBase able)
        {
            Cancel();
            return;
        }
        if (State == EStageCommandState.None)
        {
            (State, Actor) = (EStageCommandState.Running, able);
            Settle();
            OnBegin();
        }
        if (State == EStageCommandState.Running && IsOver(deltaTime))
            End(EStageCommandState.Success);
    }

    public override void Cancel()
    {
        if (State == EStageCommandState.Running)
            End(EStageCommandState.Failed);
        State = EStageCommandState.Failed;
    }

    public void OnResume()
    {
        if (State == EStageCommandState.Running)
            Settle();
    }

    /// <summary>Takes up the pose, at the beginning and after every interruption.</summary>
    protected virtual void Settle() => Actor.FSMBehavior.Enter(behavior);

    protected virtual void OnBegin() { }

    /// <summary>One step passes, the first one included.</summary>
    protected abstract bool IsOver(float deltaTime);

    protected virtual void OnEnd() { }

    void End(EStageCommandState state)
    {
        State = state;
        Actor.FSMBehavior.ChangeTo(EBehaviorType.Idle);
        OnEnd();
    }
}
