namespace SlimeFarm;

/// <summary>Claims an object for the actor, or fails when another one holds it.</summary>
public sealed class ReserveObjectCommand(StageObjectBase target) : CommandBase, IValidatableCommand
{
    public bool IsValid() => target.IsValid;

    public override void Execute(StageObjectBase actor, float deltaTime) => State =
        target.ReservedBy == actor || target.TryReserve(actor) ? EStageCommandState.Success : EStageCommandState.Failed;
}
