namespace SlimeFarm.Playtest;

/// <summary>Draws from the hand's own chance, which is none of the farm's.</summary>
public static class Chance
{
    /// <summary>None of an empty choice.</summary>
    public static T? Draw<T>(this T[] all, Random random) where T : class => all.Length == 0 ? null : all[random.Next(all.Length)];

    public static T Draw<T>(this T[] all, Random random, Func<T, int> weightOf)
    {
        var left = random.Next(all.Sum(weightOf));
        return Array.Find(all, one => (left -= weightOf(one)) < 0)!;
    }
}
