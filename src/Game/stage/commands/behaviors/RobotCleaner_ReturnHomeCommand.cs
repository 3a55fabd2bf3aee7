namespace SlimeFarm;

/// <summary>The cleaner drives onto its dock and hands over what it has picked up.</summary>
public sealed class RobotCleaner_ReturnHomeCommand : VisitCommand
{
    protected override void Begin() => FindAndVisit(EBuildingType.RobotCleaner);

    protected override void EnqueueVisit(StagePropBuilding building)
    {
        Steps.Enqueue(new MoveToObjectCommand(building));
        Steps.Enqueue(new CheckDistanceToObjectCommand(building, Actor.GetInteractRange()));
    }

    protected override void OnEnd(bool hasSucceeded)
    {
        base.OnEnd(hasSucceeded);
        if (hasSucceeded)
            Actor.TryTransferItemToPlayer();
    }
}
