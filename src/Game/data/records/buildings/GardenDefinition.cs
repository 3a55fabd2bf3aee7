namespace SlimeFarm;

/// <summary>The garden's gifts: how often it has one, and what it may be.</summary>
public sealed class GardenDefinition : Record
{
    public int RollIntervalSeconds { get; set; }

    public int BaseWeight_Crop { get; set; }

    public int BaseWeight_Food { get; set; }

    public int BaseWeight_Slime { get; set; }

    public Dictionary<FoodData, WeightCountPair> LootTable_Crop { get; set; } = [];

    public Dictionary<FoodData, WeightCountPair> LootTable_Food { get; set; } = [];

    public Dictionary<SlimeData, int> LootTable_Slime { get; set; } = [];

    public Dictionary<ERarity, int> RarityTable_Slime { get; set; } = [];
}

public readonly record struct WeightCountPair(int Weight, int Count);
