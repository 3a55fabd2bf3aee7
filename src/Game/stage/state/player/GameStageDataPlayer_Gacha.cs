namespace SlimeFarm;

/// <summary>Makes sure that the first slime of each high rarity comes in the end.</summary>
public sealed class GameStageDataPlayer_Gacha
{
    public FirstSlimeProbability FirstRareSlime { get; set => field.TakeOver(value); } = new(0.03f);

    public FirstSlimeProbability FirstEpicSlime { get; set => field.TakeOver(value); } = new(0.015f);

    public FirstSlimeProbability FirstLegendSlime { get; set => field.TakeOver(value); } = new(0.005f);

    public FirstSlimeProbability FirstMythicSlime { get; set => field.TakeOver(value); } = new(0.005f);
}

/// <summary>A chance that grows with each miss and pays out once.</summary>
public sealed class FirstSlimeProbability
{
    public FirstSlimeProbability() { }

    public FirstSlimeProbability(float ratioPerSpawn) => AddRatioPerSpawn = ratioPerSpawn;

    /// <summary>A rule of the game, so no save keeps it.</summary>
    [NotSaved]
    public float AddRatioPerSpawn { get; }

    public float AccumLegendRatio { get; set; }

    public bool HasFirstSlime { get; set; }

    public bool Roll()
    {
        if (HasFirstSlime)
            return false;
        HasFirstSlime = AccumLegendRatio > Rng.Shared.Value;
        if (!HasFirstSlime)
            AccumLegendRatio += AddRatioPerSpawn;
        return HasFirstSlime;
    }

    internal void TakeOver(FirstSlimeProbability saved) =>
        (AccumLegendRatio, HasFirstSlime) = (saved.AccumLegendRatio, saved.HasFirstSlime);
}
