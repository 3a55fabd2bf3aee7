namespace SlimeFarm;

/// <summary>Moves into the bungalow.</summary>
public sealed class VisitToBungalowCommand : VisitCommand
{
    protected override EBehaviorType? WalkEmote => EBehaviorType.CarryCropToWindmill;

    protected override void Begin() => FindAndVisit(EBuildingType.SlimeBungalow);

    protected override void EnqueueVisit(StagePropBuilding building) => EnqueueApproach(building);

    protected override void OnEnd(bool hasSucceeded)
    {
        base.OnEnd(hasSucceeded);
        if (hasSucceeded && !Actor.TrySlimeArchiveToBungalow())
            Actor.Interaction.ShowEmote(EBehaviorType.Die);
    }
}
