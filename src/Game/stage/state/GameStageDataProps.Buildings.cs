namespace SlimeFarm;

/// <summary>Questions about the buildings on the farm.</summary>
public sealed partial class GameStageDataProps
{
    public int GetBuildingCount(EBuildingType buildingType) =>
        GetPropsOfType<StagePropBuilding>().Count(building => building.BuildingType == buildingType);

    public bool HasBuilding(EBuildingType buildingType) => TryGetFirst(buildingType, out _);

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

    public float GetSlimeLaboratoryEffectValue(ESlimeLabEffectType type) => 0;
}
