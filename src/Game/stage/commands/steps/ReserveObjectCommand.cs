namespace SlimeFarm;

/// <summary>Claims an object for the actor, or fails when another one holds it.</summary>
public sealed class ReserveObjectCommand(StageObjectBase target) : CommandBase, IValidatableCommand
{
    public StageObjectBase Target => target;

    public bool IsValid() => Target.IsValid;

    public override void Execute(StageObjectBase actor, float deltaTime) => State =
        Target.ReservedBy == actor || Target.TryReserve(actor) ? EStageCommandState.Success : EStageCommandState.Failed;
}
