namespace SlimeFarm;

/// <summary>Draws from sequences.</summary>
public static class RandomExtensions
{
    /// <summary>One element, each equally likely, in a single pass; the default value of an empty or missing sequence.</summary>
    public static T? RandomElement<T>(this IEnumerable<T>? source)
    {
        var (chosen, seen) = (default(T), 0);
        foreach (var element in source ?? [])
        {
            if (Rng.Shared.Range(0, ++seen) == 0)
                chosen = element;
        }
        return chosen;
    }

    /// <summary>Several elements; without repetition all of them when there are fewer than asked for.</summary>
    public static T[] RandomElementTake<T>(this IEnumerable<T> source, int count, bool allowDuplicate = false, Rng? rng = null)
    {
        rng ??= Rng.Shared;
        var all = source.ToArray();
        if (all.Length == 0 || count < 1)
            return [];
        if (allowDuplicate)
            return [.. Enumerable.Range(0, count).Select(_ => all[rng.Range(0, all.Length)])];
        count = Math.Min(count, all.Length);
        for (var i = 0; i < count; i++)
        {
            var other = rng.Range(i, all.Length);
            (all[i], all[other]) = (all[other], all[i]);
        }
        return all[..count];
    }
}
