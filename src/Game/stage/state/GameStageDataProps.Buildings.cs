namespace SlimeFarm;

/// <summary>Questions about the buildings on the farm.</summary>
public sealed partial class GameStageDataProps
{
    public int GetBuildingCount(EBuildingType buildingType) =>
        GetPropsOfType<StagePropBuilding>().Count(building => building.BuildingType == buildingType);

    public bool HasBuilding(EBuildingType buildingType) => TryGetFirst(buildingType, out _);

    /// <summary>The first building of a kind that doesn't lie in the store.</summary>
    public StagePropBuilding? FindStanding(EBuildingType type)
    {
        var buildings = GetPropsOfType<StagePropBuilding>();
        for (var i = 0; i < buildings.Count; i++)
        {
            if (buildings[i].BuildingType == type && buildings[i].IsInstalled)
                return buildings[i];
        }
        return null;
    }

    public bool IsStanding(int buildingId) => TryGet(buildingId, out var building) && building.IsInstalled;

    /// <summary>Any standing building of a kind, each with the same chance.</summary>
    public StagePropBuilding? DrawInstalled(EBuildingType type)
    {
        var (drawn, seen) = (default(StagePropBuilding), 0);
        var buildings = GetPropsOfType<StagePropBuilding>();
        for (var i = 0; i < buildings.Count; i++)
        {
            if (buildings[i].BuildingType == type && buildings[i].IsInstalled && Rng.Shared.Range(0, ++seen) == 0)
                drawn = buildings[i];
        }
        return drawn;
    }

    /// <summary>0 without a building of the kind.</summary>
    public int GetBuildingHighestLevel(EBuildingType type)
    {
        var highest = 0;
        var buildings = GetPropsOfType<StagePropBuilding>();
        for (var i = 0; i < buildings.Count; i++)
        {
            if (buildings[i].BuildingType == type)
                highest = Math.Max(highest, buildings[i].BuildingData.BuildingLevel);
        }
        return highest;
    }

    /// <summary>Every kind stands there, at its level or above.</summary>
    public bool HasBuildingAll(Dictionary<EBuildingType, int> argRequiredBuildingLevel) =>
        argRequiredBuildingLevel.All(required => GetBuildingHighestLevel(required.Key) is > 0 and var level && level >= required.Value);

    /// <summary>The kinds that the player has built; the farm house was there before him.</summary>
    public int GetOwnedBuildingCount() => GetPropsOfType<StagePropBuilding>()
        .Where(static building => IsForSale(building.BuildingData))
        .DistinctBy(static building => building.BuildingType)
        .Count();

    /// <summary>The buildings that the player may build by now.</summary>
    public int GetConstructibleBuildingCount() => parent.MasterData.PropData.TryGetDataList<BuildingData>(out var all)
        ? all.Count(data => IsForSale(data) && IsUnlockedBuilding(data))
        : 0;

    public bool IsUnlockedBuilding(EBuildingType type) =>
        parent.MasterData.PropData.TryGetBuildingData(type, 1, out var data) && IsUnlockedBuilding(data);

    public bool IsUnlockedBuilding(BuildingData buildingData) => IsUnlocked(buildingData, GetBuildingHighestLevel(EBuildingType.FarmHouse));

    /// <summary>Whether it could be built beside a farm house of this level.</summary>
    public bool IsUnlocked(BuildingData buildingData, int farmhouseLevel)
    {
        var found = parent.MasterData.GetAllContentLockConfigs().FirstOrDefault(config => config.UnlockContentDataObject == buildingData);
        return found?.UnlockCondition is not { } condition
            || (IsUnlockConditionSatisfiedByFarmhouseLevel(condition, farmhouseLevel)
                && !parent.CurrentStage.Managers.ContentLockManager.IsLocked(buildingData.guid));
    }

    /// <summary>Judges only what a condition asks of the farm house.</summary>
    public static bool IsUnlockConditionSatisfiedByFarmhouseLevel(UnlockCondition condition, int farmhouseLevel) => condition switch
    {
        BuildingLevelUnlockCondition { RequiredBuildingType: EBuildingType.FarmHouse } house => farmhouseLevel >= house.RequiredLevel,
        MultipleUnlockCondition { Logic: MultipleUnlockCondition.LogicType.Or } any =>
            any.Conditions.Exists(part => IsUnlockConditionSatisfiedByFarmhouseLevel(part, farmhouseLevel)),
        MultipleUnlockCondition all => all.Conditions.TrueForAll(part => IsUnlockConditionSatisfiedByFarmhouseLevel(part, farmhouseLevel)),
        _ => true,
    };

    /// <summary>What the laboratory has found out; 0 without one.</summary>
    public float GetSlimeLaboratoryEffectValue(ESlimeLabEffectType type)
    {
        if (!TryGetFirst(EBuildingType.SlimeLaboratory, out var building))
            return 0;
        var laboratory = parent.Contents.Context.SlimeLaboratoryController.GetOrAddInstanceData(building.InstanceID);
        return laboratory?.GetOrAddLaboratoryItem(type).EffectValue ?? 0;
    }

    static bool IsForSale(BuildingData data) => data.IsBuildable && data.eBuildingType != EBuildingType.FarmHouse;
}
