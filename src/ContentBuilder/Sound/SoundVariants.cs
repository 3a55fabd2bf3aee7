/*
 * Splits a key pattern into a name and its numbers with one regular expression, then pairs each
 * number with a shift that depends on its place in the list, not on its value.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace SlimeFarm.ContentBuilder;

/// <summary>The sounds that one line stands for: "Bark0…2" are three, each shifted by one more step.</summary>
static partial class SoundVariants
{
    static readonly int[] Scale = [0, 2, 4, 7, 9];

    public static IEnumerable<(string Key, float Semitones)> Read(string pattern, string step)
    {
        var match = KeyPattern().Match(pattern.Replace("...", "…"));
        if (!match.Success)
            throw new RecipeException($"\"{pattern}\" is no key, write it like Bark, Bark0…3 or Bark/0,4,8");
        var name = match.Groups["name"].Value;
        if (!match.Groups["numbers"].Success)
            return [(name, 0)];
        // The shifts are worked out as the caller enumerates, so a faulty step throws only then.
        return ReadNumbers(match.Groups["numbers"].Value).Select((number, variant) => (name + number, ReadShift(step, variant)));
    }

    static IEnumerable<string> ReadNumbers(string text)
    {
        if (text.Contains(','))
            return text.Split(',');
        var ends = Array.ConvertAll(text.Split('…'), int.Parse);
        if (ends[1] < ends[0])
            throw new RecipeException($"{text} counts backwards");
        return Enumerable.Range(ends[0], ends[1] - ends[0] + 1).Select(number => number.ToString(CultureInfo.InvariantCulture));
    }

    static float ReadShift(string step, int variant)
    {
        if (step == "~")
            return 0;
        // Five notes fill an octave: variant 6 gives 6 / 5 * 12 + Scale[1] = 14 semitones.
        if (step == "P")
            return variant / Scale.Length * 12 + Scale[variant % Scale.Length];
        if (int.TryParse(step, CultureInfo.InvariantCulture, out var semitones))
            return variant * semitones;
        throw new RecipeException($"variants need a step: P, ~ or semitones like +1, not \"{step}\"");
    }

    /// <summary>
    /// The name matches as little as it can, so "Bark10…12" leaves the whole 10 to the numbers. The
    /// lone 0 of "Bark0" stays in the name.
    /// </summary>
    [GeneratedRegex(@"^(?<name>[\w/]+?)(?<numbers>\d+…\d+|\d+(,\d+)+)?$")]
    private static partial Regex KeyPattern();
}
