using System.Text.RegularExpressions;

namespace SlimeFarm.Engine;

/// <summary>What one voice plays in a section, and the chords under it: the others build on them.</summary>
sealed partial record MusicPart(int Beats, List<MusicNote> Notes, List<(float Beat, MusicChord Chord)> Chords)
{
    /// <summary>So many beats it needs before its first bar.</summary>
    public int Upbeat => Notes.Count == 0 ? 0 : Math.Max(0, (int)MathF.Ceiling(-Notes[0].Beat));

    /// <summary>
    /// Reads bars of ABC notation like <c>d2 | "C"g3a g4 | "D"^f4 z4</c>; the numbers count eighths. At most half a bar at the beginning is
    /// an upbeat, which sounds before the part.
    /// </summary>
    public static MusicPart Parse(string text, int beatsPerBar)
    {
        var bars = text.Split('|', StringSplitOptions.TrimEntries);
        var upbeat = Word().Matches(bars[0]).Sum(ReadLength);
        if (upbeat > beatsPerBar / 2f || bars.Length == 1)
            (upbeat, bars) = (0, ["", .. bars]); // it was the first bar
        var part = new MusicPart((bars.Length - 1) * beatsPerBar, [], []);
        var beat = -upbeat;
        foreach (var (bar, words) in bars.Index())
        {
            foreach (Match word in Word().Matches(words))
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
        var length = ReadLength(word);
        if (step.Value == "z")
            return length;
        var octave = (char.IsLower(step.Value[0]) ? 6 : 5) + word.Groups["octave"].Value.Sum(static sign => sign == '\'' ? 1 : -1);
        var shift = word.Groups["shift"].Value switch { "^" => 1, "_" => -1, _ => 0 };
        Notes.Add(new MusicNote(beat, length, 12 * octave + MusicChord.Naturals.IndexOf(char.ToUpperInvariant(step.Value[0])) + shift));
        return length;
    }

    static float ReadLength(Match word) =>
        !word.Groups["step"].Success ? 0 : word.Groups["length"].Length == 0 ? 0.5f : int.Parse(word.Groups["length"].Value) / 2f;

    [GeneratedRegex("""
        "(?<chord>[^"]*)"|(?<shift>[_^]?)(?<step>[A-Ga-gz])(?<octave>[',]*)(?<length>\d{0,2})|\S
        """)]
    private static partial Regex Word();
}
