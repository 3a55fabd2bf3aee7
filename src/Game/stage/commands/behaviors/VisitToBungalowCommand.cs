namespace SlimeFarm;

/// <summary>Moves into the bungalow.</summary>
public sealed class VisitToBungalowCommand : VisitCommand
{
    protected override void Begin() => FindAndVisit(EBuildingType.SlimeBungalow);

    protected override void EnqueueVisit(StagePropBuilding building) => EnqueueApproach(building);

    protected override void OnStepBegin(IStageCommand step)
    {
        if (step is MoveToObjectCommand)
            Actor.Interaction.ShowEmote(EBehaviorType.CarryCropToWindmill);
    }

    protected override void OnEnd(bool hasSucceeded)
    {
        base.OnEnd(hasSucceeded);
        var rules = Actor.RootObj.GameStageData.GetContext().Logic;
        if (hasSucceeded && !(Actor is StageActor_Slime slime && rules.TrySlimeArchiveToBungalow(slime)))
            Actor.Interaction.ShowEmote(EBehaviorType.Die);
    }
}
