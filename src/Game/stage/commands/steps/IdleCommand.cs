/*
 * Counts the time down on each Execute and puts the actor into Idle on the first and the last
 * step, or when cancelled.
 */
namespace SlimeFarm;

/// <summary>Does nothing, as a behaviour of its own: others may draw the actor into theirs.</summary>
public sealed class IdleCommand(float idleDuration) : CommandBase
{
    float _left = idleDuration;
    StageActorBase? _actor;

    public IdleCommand() : this(1) { }

    public override void Execute(StageObjectBase actor, float deltaTime)
    {
        _left -= deltaTime;
        // Strictly below zero: a duration of 1 in steps of 0.5 ends on the third step.
        var isOver = _left < 0;
        _actor = actor as StageActorBase;
        if (State == EStageCommandState.None || isOver)
            _actor?.FSMBehavior.ChangeTo(EBehaviorType.Idle);
        State = isOver ? EStageCommandState.Success : EStageCommandState.Running;
    }

    public override void Cancel()
    {
        base.Cancel();
        // Unset until the first Execute, hence the test.
        if (_actor.IsAlive())
            _actor.FSMBehavior.ChangeTo(EBehaviorType.Idle);
    }
}
