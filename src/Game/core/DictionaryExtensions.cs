namespace SlimeFarm;

/// <summary>Helpers for counts in maps.</summary>
public static class DictionaryExtensions
{
    /// <summary>Adds to a count, which begins at 0; amounts below 1 change nothing.</summary>
    public static void Increment<TKey>(this IDictionary<TKey, int> map, TKey key, int amount = 1)
    {
        if (amount < 1)
        {
            Log.Error("amount must be positive");
            return;
        }
        map[key] = map.TryGetValue(key, out var count) ? count + amount : amount;
    }
}
