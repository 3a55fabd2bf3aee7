namespace SlimeFarm;

/// <summary>Prices and limits that grow with the farm.</summary>
public sealed class BuildingEnv : Record
{
    const int SmallestSlimeLimit = 3;

    /// <summary>Price of the next field by the number of fields owned.</summary>
    public Dictionary<int, int> FarmFieldCosts { get; set; } = [];

    /// <summary>Price of the next widening by the ground's size.</summary>
    public Dictionary<int, int> FenceCosts { get; set; } = [];

    public Dictionary<int, int> SlimeLimitByFarmLevel { get; set; } = [];

    /// <summary>Price of a bungalow seat by its number, counted from 1.</summary>
    public Dictionary<int, int> BungalowSeatCosts { get; set; } = [];

    /// <summary>How many slimes may be active at a farm level, before the ground's size is added.</summary>
    public int GetSlimeLimit(int farmLevel) =>
        SlimeLimitByFarmLevel.GetValueOrDefault(farmLevel) is > 0 and var limit ? limit : SmallestSlimeLimit;
}
