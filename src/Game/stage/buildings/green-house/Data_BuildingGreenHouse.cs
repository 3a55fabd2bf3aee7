namespace SlimeFarm;

/// <summary>A greenhouse and the one crop that it grows. What is ripe lies in the building's own inventory.</summary>
public sealed class Data_BuildingGreenHouse : Data_BuildingBase
{
    /// <summary>Of the crop; empty when nothing grows.</summary>
    public string Guid { get; set; } = "";

    /// <summary>Game seconds until the next piece is ripe.</summary>
    public float RemainGrowupTime { get; set; }

    /// <summary>Game seconds that each piece takes.</summary>
    public float RemainGrowupTimeMax { get; set; }

    /// <summary>How far the next piece is, from 0 to 1.</summary>
    public float Growth => RemainGrowupTimeMax > 0 ? 1 - RemainGrowupTime / RemainGrowupTimeMax : 0;

    /// <summary>Starts with the first piece of a crop.</summary>
    public void Plant(CropData crop)
    {
        Guid = crop.guid;
        RemainGrowupTime = RemainGrowupTimeMax = 1 / crop.GrowRatePerSecondInGreenHouse;
    }
}
