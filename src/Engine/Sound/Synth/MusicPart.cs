using System.Text.RegularExpressions;

namespace SlimeFarm.Engine;

/// <summary>What one voice plays in a section, and the chords under it: the others build on them.</summary>
sealed partial record MusicPart(int Beats, List<MusicNote> Notes, List<(float Beat, MusicChord Chord)> Chords)
{
    /// <summary>Reads bars of ABC notation like <c>"C"g3a g4 | "D"^f4 z4</c>; the numbers count eighths.</summary>
    public static MusicPart Parse(string text, int beatsPerBar)
    {
        var bars = text.Split('|', StringSplitOptions.TrimEntries);
        var part = new MusicPart(bars.Length * beatsPerBar, [], []);
        var beat = 0f;
        for (var bar = 1; bar <= bars.Length; bar++)
        {
            foreach (Match word in Word().Matches(bars[bar - 1]))
                beat += part.Add(word, beat);
            if (beat != bar * beatsPerBar)
                throw new RecipeException($"bar {bar} has {2 * (beat - (bar - 1) * beatsPerBar)} eighths, not {2 * beatsPerBar}");
        }
        return part;
    }

    /// <summary>Answers how long the word lasts.</summary>
    float Add(Match word, float beat)
    {
        if (word.Groups["chord"] is { Success: true } chord)
        {
            Chords.Add((beat, MusicChord.Parse(chord.Value)));
            return 0;
        }
        if (word.Groups["step"] is not { Success: true } step)
            throw new RecipeException($"\"{word.Value}\" is no note, write them like c, ^f, g3, a' or z2 for a rest");
        var length = word.Groups["length"].Length == 0 ? 0.5f : int.Parse(word.Groups["length"].Value) / 2f;
        if (step.Value == "z")
            return length;
        var octave = (char.IsLower(step.Value[0]) ? 6 : 5) + word.Groups["octave"].Value.Sum(static sign => sign == '\'' ? 1 : -1);
        var shift = word.Groups["shift"].Value switch { "^" => 1, "_" => -1, _ => 0 };
        Notes.Add(new MusicNote(beat, length, 12 * octave + MusicChord.Naturals.IndexOf(char.ToUpperInvariant(step.Value[0])) + shift));
        return length;
    }

    [GeneratedRegex("""
        "(?<chord>[^"]*)"|(?<shift>[_^]?)(?<step>[A-Ga-gz])(?<octave>[',]*)(?<length>\d{0,2})|\S
        """)]
    private static partial Regex Word();
}
