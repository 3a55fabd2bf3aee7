namespace SlimeFarm;

/// <summary>A plant: how it grows on fields and in greenhouses, what it gives and whom it attracts.</summary>
public sealed class CropData : StagePropData
{
    const int UnknownWateringPrice = 100;

    /// <summary>Plots that are planted at once.</summary>
    public int PlotCount { get; set; } = 4;

    public float GrowRatePerSecond { get; set; }

    /// <summary>Items per second in a greenhouse; 0 keeps it out of there.</summary>
    public float GrowRatePerSecondInGreenHouse { get; set; }

    public EItemType GrowResult { get; set; }

    /// <summary>Items of one plot.</summary>
    public int GrowResultCount { get; set; } = 1;

    public float nutrition { get; set; } = 10;

    /// <summary>Buildings, with their level, that must stand before it can be planted.</summary>
    public Dictionary<EBuildingType, int> RequiredBuildingLevel { get; set; } = new() { [EBuildingType.FarmHouse] = 1 };

    public Dictionary<int, int> WateringGemPrice { get; set; } = [];

    /// <summary>What a ripe field adds to its slime meter; a slime comes at 1.</summary>
    public float SlimeAppearanceRatio { get; set; }

    public Dictionary<SlimeData, int> SlimeAppearanceWeight { get; set; } = [];

    /// <summary>Locks and lessons know by this name where it is chosen.</summary>
    public string ContentId => "ui.farmfield.buycrop." + string.Concat(name.Where(char.IsAsciiLetter)).ToLowerInvariant();

    public override string TextTable => "Item";

    public int GetWateringGemPrice(int farmLevel) => WateringGemPrice.GetValueOrDefault(farmLevel, UnknownWateringPrice);

    /// <summary>One of the kinds that this crop attracts; null when it attracts nobody.</summary>
    public SlimeData? GetRandomSlimeData() => Gacha.TryDraw(SlimeAppearanceWeight, out var slime) ? slime : null;
}
