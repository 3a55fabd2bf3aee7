using System.Text.RegularExpressions;

namespace SlimeFarm.Engine;

/// <summary>A chord by its root and its lowest tone, counted in semitones from E, and by what lies above the root: third and top.</summary>
readonly partial record struct MusicChord(int Root, int Lowest, int Third, int Top)
{
    /// <summary>Where a letter stands is how many semitones its note lies above C.</summary>
    public const string Naturals = "C D EF G A B";

    const int Fifth = 7, Octave = 12;

    /// <summary>What a sign of a figure plays, in semitones above the root.</summary>
    public int[] Read(char sign) => sign switch
    {
        '1' => [Lowest - Root],
        '3' => [Third],
        '5' => [Fifth],
        '8' => [Top],
        '9' => [14],
        'x' => Top == Octave ? [0, Third, Fifth] : [Third, Fifth, Top], // three tones are enough, and others play the root
        _ => [],
    };

    /// <summary>Reads "C", "Bb", "F#m", "Dm7", "Cmaj7", "Gsus" or "C/E".</summary>
    public static MusicChord Parse(string text)
    {
        var match = Name().Match(text);
        if (!match.Success)
            throw new RecipeException($"\"{text}\" is no chord, write it like C, Am or Bb");
        var root = Place(match.Groups["root"].Value);
        var (third, top) = match.Groups["kind"].Value switch
        {
            "m" => (3, Octave),
            "m7" => (3, 10),
            "7" => (4, 10),
            "maj7" => (4, 11),
            "sus" => (5, Octave),
            _ => (4, Octave),
        };
        return new MusicChord(root, match.Groups["lowest"] is { Success: true } lowest ? Place(lowest.Value) : root, third, top);
    }

    static int Place(string name) => (Naturals.IndexOf(name[0]) + name[1..] switch { "#" => 1, "b" => -1, _ => 0 } + 8) % 12;

    [GeneratedRegex("^(?<root>[A-G][#b]?)(?<kind>m7?|7|maj7|sus)?(/(?<lowest>[A-G][#b]?))?$")]
    private static partial Regex Name();
}
