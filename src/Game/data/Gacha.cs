namespace SlimeFarm;

/// <summary>Draws one entry of a weighted list.</summary>
public static class Gacha
{
    /// <summary>False when no entry has a weight above 0.</summary>
    public static bool TryDraw<T>(Dictionary<T, int> weights, out T drawn, Dictionary<T, int>? additions = null, Rng? rng = null)
        where T : notnull
    {
        var total = 0L;
        foreach (var (key, weight) in weights)
            total += Weight(key, weight, additions);
        rng ??= Rng.Shared;
        var left = total <= int.MaxValue ? rng.Range(0, (int)total) : (long)(rng.NextDouble() * total);
        foreach (var (key, weight) in weights)
        {
            left -= Weight(key, weight, additions);
            if (left >= 0)
                continue;
            drawn = key;
            return true;
        }
        drawn = default!;
        return false;
    }

    static int Weight<T>(T key, int weight, Dictionary<T, int>? additions) where T : notnull =>
        Math.Max(0, weight + (additions?.GetValueOrDefault(key) ?? 0));
}
