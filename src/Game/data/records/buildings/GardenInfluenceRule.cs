namespace SlimeFarm;

/// <summary>How a building near the garden changes its gifts.</summary>
public sealed class GardenInfluenceRule : Record
{
    public BuildingData? SourceBuilding { get; set; }

    public bool HasBasePassive { get; set; }

    public bool HasDistanceBonus { get; set; }

    /// <summary>How many buildings of the kind count; 0 for none.</summary>
    public int MaxAppliedCount { get; set; }

    public List<GardenCategoryWeightDelta> CategoryDeltas { get; set; } = [];

    public List<GardenRarityWeightDelta> RarityDeltasByTier { get; set; } = [];
}

/// <summary>Weight added to a category of gifts: always, and by distance.</summary>
public readonly record struct GardenCategoryWeightDelta(
    EGardenRollCategory Category, int BaseAdd, int Add_S, int Add_A, int Add_B, int Add_C);

/// <summary>Weight added to the rarities of a slime by distance.</summary>
public readonly record struct GardenRarityWeightDelta(
    EDistanceTier Tier, int CommonAdd, int UncommonAdd, int RareAdd, int EpicAdd, int LegendAdd, int MythicAdd);
