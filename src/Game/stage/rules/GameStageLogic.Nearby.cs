namespace SlimeFarm;

/// <summary>Who and what is near a place, and buildings that do good to them.</summary>
public sealed partial class GameStageLogic
{
    /// <summary>Slimes on the stage within a radius, the longest on the farm first; a count below 1 means all.</summary>
    public List<StageActorBase> GetNearbySlimeList(Vector2 position, float ApplyRadius, int targetCount) =>
        GetNearby<StageActorBase>(GetSlimesOnStage(), position, ApplyRadius, targetCount);

    /// <summary>Counts all actors within a radius, helpers too.</summary>
    public int GetNearbySlimeCount(Vector2 position, float radius) => GetNearby(Data.Actors.GetAll(), position, radius, 0).Count;

    /// <summary>Whether the nearest building whose side lies within a margin of this one's is of a kind.</summary>
    public bool IsConnectedWithBuildingRect(StagePropBuilding building, EBuildingType type, float applyMargin)
    {
        var (place, own) = (building.GetLocalPosition(), GetFootprint(building));
        return building.IsInstalled && Data.Props.GetPropsOfType<StagePropBuilding>()
            .Where(other => other != building && other.IsInstalled && Math.Abs(GapTo(other)) <= applyMargin)
            .MinBy(other => Vector2.Distance(other.GetLocalPosition(), place))?.BuildingType == type;

        float GapTo(StagePropBuilding other) =>
            place.X > other.GetLocalPosition().X ? own.Min.X - GetFootprint(other).Max.X : GetFootprint(other).Min.X - own.Max.X;
    }

    /// <summary>Whether another building of a kind stands within a distance of this one.</summary>
    public bool IsInRangeWithBuildings(StagePropBuilding building, EBuildingType type, float range) =>
        building.IsInstalled && Data.Props.GetPropsOfType<StagePropBuilding>().Any(other =>
            other != building && other.IsInstalled && other.BuildingType == type
            && Vector2.Distance(other.GetLocalPosition(), building.GetLocalPosition()) <= range);

    /// <summary>Lets a building do good to what stands around it, and tells which slimes were reached.</summary>
    public void ApplyBuffToNearbySlimes(int senderId, BuffData? buffData, Action<StageActorBase[]>? onBuffComplete = null)
    {
        if (buffData == null || !Data.Props.TryGet(senderId, out var sender))
            return;
        var place = sender.GetWorldPosition();
        switch (buffData.TargetType)
        {
            case EBuffTargetType.Actor:
                ApplyBuff(sender, buffData, GetNearbySlimeList(place, buffData.ApplyRadius, buffData.TargetCount), onBuffComplete);
                break;
            case EBuffTargetType.Prop:
                Apply(sender, buffData, [.. GetNearby(Data.Props.GetAll(), place, buffData.ApplyRadius, buffData.TargetCount)]);
                break;
            case EBuffTargetType.Custom:
                var near = GetNearbySlimeList(place, buffData.ApplyRadius, buffData.TargetCount);
                var meant = buffData.CustomTargets.SelectMany(kind => near.Where(slime => slime.Data.guid == kind.guid));
                ApplyCustomBuff(sender, buffData, [.. meant], onBuffComplete);
                break;
        }
    }

    /// <summary>The same for actors that the building itself names, such as those who bathe in it.</summary>
    public void ApplyBuffToNearbySlimes(
        int senderId, BuffData? buffData, List<StageActorBase> customActors, Action<StageActorBase[]>? onBuffComplete = null)
    {
        if (buffData is { TargetType: EBuffTargetType.Custom } && Data.Props.TryGet(senderId, out var sender))
            ApplyCustomBuff(sender, buffData, customActors, onBuffComplete);
    }

    void ApplyCustomBuff(StagePropBuilding sender, BuffData buff, List<StageActorBase> targets, Action<StageActorBase[]>? onBuffComplete)
    {
        if (targets.Count > 0)
            ApplyBuff(sender, buff, targets, onBuffComplete);
    }

    void ApplyBuff(StagePropBuilding sender, BuffData buff, List<StageActorBase> targets, Action<StageActorBase[]>? onBuffComplete)
    {
        Apply(sender, buff, [.. targets]);
        onBuffComplete?.Invoke([.. targets]);
    }

    void Apply(StagePropBuilding sender, BuffData buff, StageObjectBase[] targets)
    {
        foreach (var target in targets)
            target.BuffController.ApplyBuff(buff);
        Effect.ShowBuffApplied(buff, sender, targets);
        Effect.ShowBuildingTouchEffect(sender, 0.5f);
    }

    static List<T> GetNearby<T>(IEnumerable<T> all, Vector2 position, float radius, int count) where T : StageObjectBase =>
    [
        .. all.Where(thing => thing.IsValid && Math.Abs(thing.GetWorldPosition().X - position.X) <= radius)
            .Take(count < 1 ? int.MaxValue : count),
    ];
}
