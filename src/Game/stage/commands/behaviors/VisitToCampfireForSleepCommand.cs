namespace SlimeFarm;

/// <summary>Sleeps in the warmth of the campfire, and wakes the better for it.</summary>
public sealed class VisitToCampfireForSleepCommand(float sleepDuration) : VisitCommand
{
    readonly (StagePropBuilding Building, Data_BuildingCampfire Record)? _given;

    public VisitToCampfireForSleepCommand() : this(60) { }

    /// <summary>At a certain fire, and close to it.</summary>
    public VisitToCampfireForSleepCommand(StagePropBuilding building, Data_BuildingCampfire campfireData) : this() =>
        _given = (building, campfireData);

    protected override EBehaviorType? WalkEmote => EBehaviorType.Sleep;

    /// <summary>Whether a campfire burns within so many units.</summary>
    public static bool HasFire(StageActorBase actor, float reach = float.MaxValue) =>
        actor.Props.FindStanding(EBuildingType.Campfire) is { } campfire
        && FindRecord(campfire) is { IsBurning: true }
        && actor.GetSideDistance(campfire.GetLocalPosition()) < reach;

    public override CommandData? GetSaveData() => null;

    protected override void Begin()
    {
        if (_given is { } given)
            Visit(given.Building);
        else
            FindAndVisit(EBuildingType.Campfire);
    }

    protected override void OnStepSuccess(IStageCommand step)
    {
        if (step is WalkCommand)
            ShowAtOnce(EBehaviorType.Pet);
    }

    protected override void EnqueueVisit(StagePropBuilding building)
    {
        var toLane = -building.BuildingData.Depth; // at the fire's own depth it would lie in the flames
        EnqueueApproach(building, Rng.Shared.Range(-1f, 1f) * (_given == null ? 0.5f : 0.25f), offsetY: toLane);
        Steps.Enqueue(new SleepCommandForDuration(sleepDuration));
    }

    protected override void OnEnd(bool hasSucceeded)
    {
        base.OnEnd(hasSucceeded);
        if (hasSucceeded && (_given?.Record ?? FindRecord(Building!)) is { IsBurning: true, CachedBuffData: { } warmth })
            Actor.BuffController.ApplyBuff(warmth);
    }

    static Data_BuildingCampfire? FindRecord(StagePropBuilding campfire) =>
        campfire.GameStageDataContents.Context.CampfireController.GetInstanceData(campfire.InstanceID);
}
