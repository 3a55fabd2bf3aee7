/*
 * Calls the target's Interact on each step and turns the answer into a state: a refusal fails,
 * progress of 1 or more succeeds, less keeps it running.
 */
namespace SlimeFarm;

/// <summary>Uses an object until that is done: eats food up, sweeps dust away.</summary>
public sealed class InteractCommand(StageObjectBase target) : CommandBase, IValidatableCommand
{
    public StageObjectBase Target => target;

    /// <summary>
    /// Rests on the order of EStageCommandState, where Running comes before Success.
    /// </summary>
    public bool IsDone => State >= EStageCommandState.Success;

    public bool IsValid() => Target.IsValid;

    public override void Execute(StageObjectBase actor, float deltaTime)
    {
        if (actor is not StageActorBase able || !Target.Interact(able, deltaTime, out var progress))
            State = EStageCommandState.Failed;
        else
            State = progress >= 1 ? EStageCommandState.Success : EStageCommandState.Running;
    }

    public override void Cancel()
    {
        // Execute leaves the reservation alone; cancelling clears it.
        Target.ClearReserve();
        base.Cancel();
    }

    public override CommandData? GetSaveData() => null;
}
