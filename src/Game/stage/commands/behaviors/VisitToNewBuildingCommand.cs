namespace SlimeFarm;

/// <summary>Admires a new building from both sides.</summary>
public sealed class VisitToNewBuildingCommand : VisitCommand
{
    readonly StagePropBuilding? _building;

    public VisitToNewBuildingCommand(StagePropBuilding building) => _building = building;

    /// <summary>From a save: it is no longer new.</summary>
    public VisitToNewBuildingCommand() => State = EStageCommandState.Failed;

    protected override void Begin() => Visit(_building!);

    protected override void EnqueueVisit(StagePropBuilding building)
    {
        for (var look = 0; look < 2; look++)
        {
            EnqueueApproach(building, GameRandom.Direction1D(0.5f));
            Steps.Enqueue(new WaitCommand(1));
        }
    }

    protected override void OnEnd(bool hasSucceeded)
    {
        base.OnEnd(hasSucceeded);
        if (!hasSucceeded)
            return;
        Actor.Interaction.ShowEmote(EBehaviorType.FollowMouse);
        Actor.Animator.Play(AnimNamesHash.Pet, onPlayFinish: () => Actor.FSMBehavior.Enter(EBehaviorType.Idle));
    }
}
