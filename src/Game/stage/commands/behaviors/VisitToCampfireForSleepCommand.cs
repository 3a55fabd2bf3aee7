namespace SlimeFarm;

/// <summary>Sleeps in the warmth of the campfire, and wakes the better for it.</summary>
public sealed class VisitToCampfireForSleepCommand(float sleepDuration) : VisitCommand
{
    public VisitToCampfireForSleepCommand() : this(60) { }

    /// <summary>Whether a campfire burns within so many units.</summary>
    public static bool HasFire(StageActorBase actor, float reach = float.MaxValue) =>
        actor.Props.TryGetFirst(EBuildingType.Campfire, out var campfire)
        && campfire.IsInstalled
        && FindRecord(campfire) is { IsBurning: true }
        && actor.GetSideDistance(campfire.GetLocalPosition()) < reach;

    public override CommandData? GetSaveData() => null;

    protected override void Begin() => FindAndVisit(EBuildingType.Campfire);

    protected override void EnqueueVisit(StagePropBuilding building)
    {
        EnqueueApproach(building, Rng.Shared.Range(-0.5f, 0.5f));
        Steps.Enqueue(new SleepCommandForDuration(sleepDuration));
    }

    protected override void OnStepBegin(IStageCommand step)
    {
        if (step is MoveToObjectCommand)
            Actor.Interaction.ShowEmote(EBehaviorType.Sleep);
    }

    protected override void OnEnd(bool hasSucceeded)
    {
        base.OnEnd(hasSucceeded);
        if (hasSucceeded && FindRecord(Building!) is { IsBurning: true, CachedBuffData: { } warmth })
            Actor.BuffController.ApplyBuff(warmth);
    }

    static Data_BuildingCampfire? FindRecord(StagePropBuilding campfire) =>
        campfire.GameStageDataContents.Context.CampfireController.GetInstanceData(campfire.InstanceID);
}
