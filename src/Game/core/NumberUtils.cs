using System.Globalization;

namespace SlimeFarm;

/// <summary>Numbers as the player reads them.</summary>
public static class NumberUtils
{
    static readonly (long Size, string Unit)[] Units = [(1_000_000_000_000, "T"), (1_000_000_000, "B"), (1_000_000, "M"), (1_000, "K")];

    /// <summary>"1,234".</summary>
    public static string ToWithComma(long value) => value.ToString("N0", CultureInfo.InvariantCulture);

    /// <summary>"Carrot x 12".</summary>
    public static string Times(string name, long count) => $"{name} x {ToWithComma(count)}";

    /// <summary>"Lv.3", of slimes and buildings.</summary>
    public static string ToLevel(float level) => $"Lv.{level:0}";

    /// <summary>"50%" from 0.5.</summary>
    public static string ToPercent(float ratio, int decimals = 0) =>
        (ratio * 100).ToString("F" + decimals, CultureInfo.InvariantCulture) + "%";

    /// <summary>"12.4K"; plain below a thousand. Never more than there is: whoever has 23,960 cannot pay "24.0K".</summary>
    public static string ToAbbreviatedString(long value, int decimals = 1)
    {
        foreach (var (size, unit) in Units)
        {
            if (Math.Abs(value) < size)
                continue;
            var shown = decimal.Round((decimal)value / size, decimals, MidpointRounding.ToZero);
            return shown.ToString("F" + decimals, CultureInfo.InvariantCulture) + unit;
        }
        return value.ToString(CultureInfo.InvariantCulture);
    }
}
