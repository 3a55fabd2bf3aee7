namespace SlimeFarm.Game.Tests.Rules;

/// <summary>The rarity of merged slimes.</summary>
public sealed class RarityMergeRollerTests
{
    const int Rolls = 20000;

    [Theory]
    [InlineData(0, 0, new[] { 58.6f, 41.4f })]
    [InlineData(0, 1, new[] { 45.4f, 43.6f, 11 })]
    [InlineData(1, 3, new[] { 2.9f, 22.6f, 46.3f, 25.1f, 3.2f })]
    [InlineData(5, 5, new[] { 0, 0, 0.9f, 12.9f, 45.6f, 40.6f })]
    public void AMergeMayBeOneGradeAboveTheRarerParent(int a, int b, float[] percents)
    {
        var (rng, counts) = (new Rng(1), new int[6]);
        for (var i = 0; i < Rolls; i++)
            counts[RarityMergeRoller.Roll(a, b, new RarityRollConfig(), 1, rng)]++;
        Assert.All(counts, (count, grade) => Assert.Equal(percents.ElementAtOrDefault(grade), count * 100f / Rolls, 1.2f));
    }

    [Theory]
    [InlineData(-1, 0.9f, 1)]
    [InlineData(1, 0.9f, -1)] // no grade has any weight
    [InlineData(1, 0, 1)] // so narrow that no grade is on it
    public void WithoutAChanceItIsCommon(int maxCap, float sigma, float bias)
    {
        var config = new RarityRollConfig { sigma = sigma, rarityBias = [bias, bias, bias, bias, bias, bias] };
        Assert.Equal(0, RarityMergeRoller.Roll(0, 0, config, maxCap, new Rng(1)));
    }
}
