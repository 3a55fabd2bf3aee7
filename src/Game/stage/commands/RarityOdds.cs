namespace SlimeFarm;

/// <summary>Ways to do something, each with the part of all draws below which it is taken; they differ with the rarity of a slime.</summary>
public sealed class RarityOdds<T> : Dictionary<ERarity, (float Below, T Way)[]>
{
    public T Draw(ERarity rarity)
    {
        var drawn = Rng.Shared.Value;
        var ways = this[rarity];
        foreach (var (below, way) in ways)
        {
            if (drawn < below)
                return way;
        }
        return ways[^1].Way;
    }
}
