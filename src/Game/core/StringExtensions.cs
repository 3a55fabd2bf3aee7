namespace SlimeFarm;

/// <summary>Helpers for texts.</summary>
public static class StringExtensions
{
    /// <summary>A 32-bit hash that is the same in every run; saved object ids build on it, so it must never change.</summary>
    public static int ToHash32(this string text)
    {
        var hash = 2166136261u;
        foreach (var letter in text)
            hash = (hash ^ letter) * 16777619;
        return (int)hash;
    }
}
