namespace SlimeFarm;

/// <summary>Comes to the show of the luminarie, watches it to its end and dances.</summary>
public sealed class VisitToLuminarieCommand(StagePropBuilding building, Data_BuildingLuminarie luminarieData) : VisitCommand
{
    public override CommandData? GetSaveData() => null;

    /// <summary>Who was busy for too long has missed it.</summary>
    protected override void Begin()
    {
        if (luminarieData.IsOpen)
            Visit(building);
        else
            Cancel();
    }

    protected override void EnqueueVisit(StagePropBuilding luminarie)
    {
        EnqueueApproach(luminarie, Rng.Shared.Range(-0.5f, 0.5f));
        Steps.Enqueue(new WaitCommand(luminarieData.EventPlayRemainTime));
        Steps.Enqueue(new PlayDanceCommand());
    }

    protected override void OnStepBegin(IStageCommand step)
    {
        if (step is MoveToObjectCommand)
            Actor.Interaction.ShowEmote(EBehaviorType.Die);
    }
}
