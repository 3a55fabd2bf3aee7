using System.Globalization;

namespace SlimeFarm.Engine;

/// <summary>What the musicians need to know to play a tune: everything else grows from its title.</summary>
sealed record MusicTune(
    string Title, int BeatsPerMinute, int BeatsPerBar, MusicChord Key, MusicChord[] Chords, bool HasShaker, string Lead)
{
    /// <summary>The form is made of four phrases, and the chords fill one.</summary>
    public const int BarsPerPhrase = 8;

    public const int Bars = 4 * BarsPerPhrase;

    public float SecondsPerBeat => 60f / BeatsPerMinute;

    public MusicChord ChordOf(int bar) => Chords[bar % BarsPerPhrase];

    public static MusicTune Parse(TableLine line)
    {
        var (tempo, beats, key) = (line.Cells[1], line.Cells[2], MusicChord.Parse(line.Cells[3]));
        var guests = line.Cells[5].Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        if (!int.TryParse(tempo, NumberStyles.None, null, out var beatsPerMinute) || beatsPerMinute < 30)
            throw new RecipeException($"\"{tempo}\" is no tempo, write beats a minute like 80");
        if (beats is not ("3/4" or "4/4"))
            throw new RecipeException($"\"{beats}\" is no bar, take 3/4 or 4/4");
        if (guests.FirstOrDefault(static guest => guest != "shaker" && !MusicRenderer.Leads.Contains(guest)) is { } stranger)
            throw new RecipeException(
                $"the last cell may name the shaker and one of {string.Join(", ", MusicRenderer.Leads)}, not \"{stranger}\"");
        var chords = Array.ConvertAll(line.Cells[4].Split(' ', StringSplitOptions.RemoveEmptyEntries), MusicChord.Parse);
        if (chords.Length != BarsPerPhrase)
            throw new RecipeException($"a tune has {BarsPerPhrase} chords, not {chords.Length}");
        var lead = guests.FirstOrDefault(MusicRenderer.Leads.Contains) ?? MusicRenderer.Leads[0];
        return new MusicTune(line.Cells[0], beatsPerMinute, beats[0] - '0', key, chords, guests.Contains("shaker"), lead);
    }
}
