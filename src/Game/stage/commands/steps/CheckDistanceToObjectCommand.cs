namespace SlimeFarm;

/// <summary>Makes sure that the actor has arrived, and that the building still stands there.</summary>
public sealed class CheckDistanceToObjectCommand(StageObjectBase target, float inDistance) : CommandBase
{
    public StageObjectBase Target => target;

    public override void Execute(StageObjectBase actor, float deltaTime)
    {
        var isThere = Target.IsValid && Target is not StagePropBuilding { IsInstalled: false };
        var isClose = isThere && Vector2.Distance(actor.GetWorldPosition(), Target.GetWorldPosition()) < inDistance;
        State = isClose ? EStageCommandState.Success : EStageCommandState.Failed;
    }

    public override CommandData? GetSaveData() => null;
}
