namespace SlimeFarm;

/// <summary>Hops down to the ground from wherever the actor is.</summary>
public sealed class MoveToGroundFromRoofTop : CommandBase
{
    Tween? _hop;

    public override void Execute(StageObjectBase actor, float deltaTime)
    {
        if (actor is not StageActorBase able)
        {
            Cancel();
            return;
        }
        _hop ??= able.HopToGround();
        State = _hop.IsActive ? EStageCommandState.Running : EStageCommandState.Success;
        if (State == EStageCommandState.Success)
            able.FSMBehavior.ChangeTo(EBehaviorType.Idle);
    }
}
