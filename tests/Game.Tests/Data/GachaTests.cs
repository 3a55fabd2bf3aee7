namespace SlimeFarm.Game.Tests;

[Collection("Loop")]
public sealed class GachaTests
{
    [Fact]
    public void ThingsComeAsOftenAsTheyWeigh()
    {
        Rng.Seed(7);
        var weights = new Dictionary<string, int> { ["never"] = 0, ["rare"] = 1, ["common"] = 3 };

        var draws = Enumerable.Range(0, 4000)
            .Select(_ => Gacha.TryDraw(weights, out var drawn) ? drawn : "nothing")
            .CountBy(drawn => drawn)
            .ToDictionary();

        Assert.Equal(["common", "rare"], draws.Keys.Order());
        Assert.InRange(draws["rare"], 900, 1100);
    }

    [Fact]
    public void NothingIsDrawnWhereNothingWeighs()
    {
        Assert.False(Gacha.TryDraw(new Dictionary<string, int> { ["never"] = 0 }, out _));
        Assert.Equal(0, new PlantData().GetRandomTier(null));
    }

    [Theory]
    [InlineData(ERarity.Uncommon, 1800)]
    [InlineData(ERarity.Mythic, 1500)]
    public void MergingCostsExactlyWhatTheTablesSay(ERarity rarity, int cost)
    {
        var gacha = new GachaRatioData { MergeGemsRequired = { [2] = 1500 }, MergeGemsMultipleByRarity = { [ERarity.Uncommon] = 1.2f } };

        Assert.Equal(cost, gacha.GetNeedGemForMerge(2, rarity));
    }
}
