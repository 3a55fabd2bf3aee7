/*
 * Sends an actor to the pointer's X, one walk at a time. Execute locks the AI on its first run
 * and, whenever no walk is under way, lets SetOut read the pointer afresh; OnReached clears
 * _isMoving so that the next run can set out again. A pointer off the nav map, a lost actor,
 * Cancel or Complete ends it through End, which sets the state first and touches the actor only if
 * it is still alive.
 */
namespace SlimeFarm;

/// <summary>Walks along the lane to where the pointer was, again and again, until the pointer leaves the yard.</summary>
public sealed class FollowMouseCommand : CommandBase
{
    const float Rest = 2;

    readonly StageActorBase? _actor;
    bool _isMoving;

    public FollowMouseCommand(StageActorBase? actor)
    {
        if (actor is { IsValid: true })
            _actor = actor;
        else
            State = EStageCommandState.Failed;
    }

    public override void Execute(StageObjectBase actor, float deltaTime)
    {
        if (!_actor.IsAlive())
        {
            Cancel();
            return;
        }
        if (State == EStageCommandState.None)
        {
            State = EStageCommandState.Running;
            _actor.BehaviorAI.LockBehavior(nameof(FollowMouseCommand));
            _actor.FSMBehavior.ChangeTo(EBehaviorType.FollowMouse);
        }
        if (State == EStageCommandState.Running && !_isMoving)
            SetOut(_actor, actor.MainCamera.ScreenToWorld(Vector2.Round(Input.Pointer)));
    }

    /// <summary>One walk is over, one way or the other.</summary>
    public void OnReached()
    {
        if (!_actor.IsAlive())
            Cancel();
        Unlock();
        _isMoving = false;
    }

    public void Complete()
    {
        End(EStageCommandState.Success);
        _actor?.CommandRunner.Enqueue(new WaitCommand(Rest));
    }

    public override void Cancel() => End(EStageCommandState.Failed);

    public override CommandData? GetSaveData() => null;

    void SetOut(StageActorBase actor, Vector2 pointer)
    {
        if (!actor.NavAgent.NavMap.Contains(pointer))
        {
            Cancel();
            return;
        }
        // Nothing to walk: _isMoving stays false, so the next run looks at the pointer again.
        if (pointer.X == actor.GetWorldPosition().X)
            return;
        _isMoving = true;
        var goal = pointer with { Y = actor.RootTransform.Position.Y };
        // Both endings of a walk lead to OnReached, since _isMoving left true would keep Execute
        // from ever setting out again.
        actor.NavAgent.SetDestination(goal, () => actor.Animator.Play(AnimNamesHash.Move), OnReached, OnReached);
    }

    void End(EStageCommandState state)
    {
        State = state;
        if (!_actor.IsAlive())
            return;
        if (_isMoving)
            _actor.NavAgent.StopForce();
        Unlock();
        _actor.FSMBehavior.ChangeTo(EBehaviorType.Idle);
    }

    void Unlock() => _actor?.BehaviorAI.UnlockBehavior(nameof(FollowMouseCommand));
}
