namespace SlimeFarm;

/// <summary>All weights of chance about slimes: who comes, how rare, and what merging two costs.</summary>
public sealed class GachaRatioData : Record
{
    public Dictionary<ERarity, int> SlimeRarityRatio { get; set; } = [];

    public Dictionary<ERarity, int> SlimeTrapGachaRarityRatio { get; set; } = [];

    public Dictionary<SlimeData, int> SlimeTrapGachaRatio { get; set; } = [];

    /// <summary>Chance that a bait chooses the family.</summary>
    public float SlimeTrapGachaByFavoriteFood { get; set; }

    /// <summary>By farm level: the chance that a wild slime of so many stars comes evolved.</summary>
    public Dictionary<int, List<EvolvedChance>> FarmFieldGettingEvolvedSlimeByFarmLevel { get; set; } = [];

    public Dictionary<int, int> MergeGemsRequired { get; set; } = [];

    public Dictionary<ERarity, float> MergeGemsMultipleByRarity { get; set; } = [];

    public ERarity RunGacha_SlimeRarity() => DrawRarity(SlimeRarityRatio);

    public ERarity RunGacha_SlimeTrapRarity() => DrawRarity(SlimeTrapGachaRarityRatio);

    /// <summary>A kind drawn by weight; null, with an error in the log, when there is none.</summary>
    public SlimeData? RunGacha_SlimeTrap() => DrawSlime(SlimeTrapGachaRatio);

    /// <summary>The same among the kinds that cost nothing.</summary>
    public SlimeData? RunGacha_SlimeTrapForFree() =>
        DrawSlime(SlimeTrapGachaRatio.Where(entry => entry.Key.GetPricePurhcaseByGem() == 0).ToDictionary());

    /// <summary>Counted in decimals: as floats, 1500 × 1.2 would round up to 1801.</summary>
    public int GetNeedGemForMerge(int starGrade, ERarity rarityAvg)
    {
        var factor = (decimal)MergeGemsMultipleByRarity.GetValueOrDefault(rarityAvg, 1);
        return (int)Math.Ceiling(MergeGemsRequired.GetValueOrDefault(starGrade) * factor);
    }

    static ERarity DrawRarity(Dictionary<ERarity, int> weights) =>
        Gacha.TryDraw(weights, out var rarity) ? rarity : ERarity.Common;

    static SlimeData? DrawSlime(Dictionary<SlimeData, int> weights)
    {
        if (Gacha.TryDraw(weights, out var slime))
            return slime;
        Log.Error("No slime can be drawn: the table holds no weight above 0.");
        return null;
    }
}

/// <summary>Chance that a slime of so many stars comes evolved.</summary>
public readonly record struct EvolvedChance(int SlimeStarGrade, float Probability);
