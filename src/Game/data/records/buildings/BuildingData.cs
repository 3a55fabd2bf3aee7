namespace SlimeFarm;

/// <summary>A building of one kind and level.</summary>
public sealed class BuildingData : StagePropData
{
    public BuildingData() => NeedManagedInstanceId = true;

    public EBuildingType eBuildingType { get; set; }

    public int BuildingLevel { get; set; } = 1;

    /// <summary>Whether the shop lists it, if it has a price.</summary>
    public bool IsBuildable { get; set; } = true;

    /// <summary>How many of the kind a farm may have; fields add the farm level.</summary>
    public int MaxAmount { get; set; } = 1;

    public BuildingData? BuildingDataOfNextLevel { get; set; }

    /// <summary>Most kinds stay as they are built, and nobody needs to read their level.</summary>
    public bool HasLevels => BuildingLevel > 1 || BuildingDataOfNextLevel != null;

    /// <summary>Gems for the step to the next level.</summary>
    public int BuildingLevelUpCost { get; set; }

    /// <summary>Key of a sound that replaces the usual hammering; empty for none.</summary>
    public string ConstructionSound { get; set; } = "";

    public override string TextTable => "Prop_Building";

    /// <summary>All levels share the name of their kind.</summary>
    public override string TextKey => eBuildingType.ToString();

    protected override string SceneName => $"Building_{eBuildingType}";
}
