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

    public float GetSlimeLaboratoryEffectValue(ESlimeLabEffectType type) => 0;
}
