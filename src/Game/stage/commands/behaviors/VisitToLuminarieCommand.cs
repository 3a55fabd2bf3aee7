namespace SlimeFarm;

/// <summary>Comes to the show of the luminarie, watches it to its end and dances.</summary>
public sealed class VisitToLuminarieCommand(StagePropBuilding building, Data_BuildingLuminarie luminarieData) : VisitCommand
{
    /// <summary>The whole farm comes: it watches from the lawn, so far to both sides. At the arch it would be one heap.</summary>
    const float Audience = 2.5f;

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
        Steps.Enqueue(new MoveToPositionCommand(Actor.FindRoomOnLawn(luminarie.GetLocalPosition(), Audience)));
        Steps.Enqueue(new WaitCommand(luminarieData.EventPlayRemainTime));
        Steps.Enqueue(new PlayDanceCommand());
    }

    protected override void OnStepBegin(IStageCommand step)
    {
        if (step is MoveToPositionCommand)
            Actor.Interaction.ShowEmote(EBehaviorType.Die);
    }
}
