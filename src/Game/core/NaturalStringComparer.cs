using System.Text.RegularExpressions;

namespace SlimeFarm;

/// <summary>Orders names as people count: a2 comes before a10.</summary>
public sealed partial class NaturalStringComparer : IComparer<string?>
{
    public static readonly NaturalStringComparer Instance = new();

    public int Compare(string? x, string? y)
    {
        if (x == null || y == null)
            return (x != null).CompareTo(y != null);
        var (left, right) = (Digits().Split(x), Digits().Split(y));
        foreach (var (a, b) in left.Zip(right))
        {
            var order = long.TryParse(a, out var first) && long.TryParse(b, out var second)
                ? first.CompareTo(second)
                : string.Compare(a, b, StringComparison.OrdinalIgnoreCase);
            if (order != 0)
                return order;
        }
        return left.Length.CompareTo(right.Length);
    }

    [GeneratedRegex("([0-9]+)")]
    private static partial Regex Digits();
}
