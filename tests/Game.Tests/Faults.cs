namespace SlimeFarm.Game.Tests;

/// <summary>Sentences that say what is wrong and where. <c>Assert.Empty</c> would cut each off after 50 letters.</summary>
static class Faults
{
    public static void AssertNone(IEnumerable<string> faults)
    {
        var all = string.Join('\n', faults.Distinct());
        Assert.True(all == "", all);
    }
}
