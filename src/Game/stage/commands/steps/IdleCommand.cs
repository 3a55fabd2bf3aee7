namespace SlimeFarm;

/// <summary>Does nothing, as a behaviour of its own: others may draw the actor into theirs.</summary>
public sealed class IdleCommand(float idleDuration) : CommandBase
{
    float _left = idleDuration;

    public IdleCommand() : this(1) { }

    public override void Execute(StageObjectBase actor, float deltaTime)
    {
        _left -= deltaTime;
        var isOver = _left < 0;
        if ((State == EStageCommandState.None || isOver) && actor is StageActorBase able)
            able.FSMBehavior.ChangeTo(EBehaviorType.Idle);
        State = isOver ? EStageCommandState.Success : EStageCommandState.Running;
    }
}
