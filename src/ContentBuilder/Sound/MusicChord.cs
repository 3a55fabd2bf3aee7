namespace SlimeFarm.ContentBuilder;

/// <summary>A chord or a key by its root, counted in semitones from C, and its third.</summary>
readonly record struct MusicChord(int Root, bool IsMinor)
{
    const string Naturals = "C D EF G A B";

    public int Third => IsMinor ? 3 : 4;
    public int[] Tones => [Root, Root + Third, Root + 7];

    public bool Has(int note) => Tones.Any(tone => (note - tone) % 12 == 0);

    /// <summary>Reads "C", "Bb" or "F#m".</summary>
    public static MusicChord Parse(string text)
    {
        var root = text.Length > 0 && text[0] != ' ' ? Naturals.IndexOf(text[0]) : -1;
        var (semitone, rest) = text.Length > 1 && text[1] is '#' or 'b' ? (text[1] == '#' ? 1 : -1, text[2..]) : (0, text[Math.Min(1, text.Length)..]);
        if (root < 0 || rest is not ("" or "m")) throw new RecipeException($"\"{text}\" is no chord, write it like C, Am or Bb");
        return new MusicChord((root + semitone + 12) % 12, rest == "m");
    }
}
