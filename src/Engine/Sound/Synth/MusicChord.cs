using System.Text.RegularExpressions;

namespace SlimeFarm.Engine;

/// <summary>A chord by its root, counted in semitones from C, and its third.</summary>
readonly partial record struct MusicChord(int Root, bool IsMinor)
{
    /// <summary>Where a letter stands is how many semitones its note lies above C.</summary>
    public const string Naturals = "C D EF G A B";

    int Third => IsMinor ? 3 : 4;

    /// <summary>What a sign of a figure plays, in semitones above the root.</summary>
    public int[] Read(char sign) => sign switch
    {
        '1' => [0],
        '3' => [Third],
        '5' => [7],
        '8' => [12],
        '9' => [14],
        'x' => [0, Third, 7],
        _ => [],
    };

    /// <summary>Reads "C", "Bb" or "F#m".</summary>
    public static MusicChord Parse(string text)
    {
        var match = Name().Match(text);
        if (!match.Success)
            throw new RecipeException($"\"{text}\" is no chord, write it like C, Am or Bb");
        var shift = match.Groups["shift"].Value switch { "#" => 1, "b" => 11, _ => 0 };
        return new MusicChord((Naturals.IndexOf(text[0]) + shift) % 12, match.Groups["minor"].Success);
    }

    [GeneratedRegex("^[A-G](?<shift>[#b])?(?<minor>m)?$")]
    private static partial Regex Name();
}
