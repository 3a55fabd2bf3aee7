namespace SlimeFarm;

/// <summary>A slime that looks for a home.</summary>
public sealed class AdoptionSlimeData
{
    public string SlimeGuid { get; set; } = "";

    public ERarity SlimeRarity { get; set; }

    /// <summary>What its kind costs in the shop; who adopts it pays nothing.</summary>
    public int Price { get; set; }

    public bool IsAdopted { get; set; }

    /// <summary>It was not chosen, and looks for a home elsewhere.</summary>
    public bool HasGoneOn { get; set; }
}
