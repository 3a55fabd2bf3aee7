using System.Text.RegularExpressions;

namespace SlimeFarm.Engine;

/// <summary>A chord or a key by its root, counted in semitones from C, and its third.</summary>
readonly partial record struct MusicChord(int Root, bool IsMinor)
{
    const string Naturals = "C D EF G A B";

    public int Third => IsMinor ? 3 : 4;
    public int[] Tones => [Root, Root + Third, Root + 7];

    public bool Has(int note) => Tones.Any(tone => (note - tone) % 12 == 0);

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
