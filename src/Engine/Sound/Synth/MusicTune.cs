using System.Text.RegularExpressions;

namespace SlimeFarm.Engine;

/// <summary>A tune with all its notes, read from its lines in music.txt: the title, the parts, and who plays them in which order.</summary>
sealed partial class MusicTune(string title, int beatsPerMinute, int beatsPerBar, bool swings)
{
    /// <summary>So many decibels softer than the melody are all others together: the more they are, the softer is each.</summary>
    const float Behind = 5.4f;

    const float BetweenBeats = 2;

    /// <summary>The lowest root of a chord, an E; the bass stays in the octave below. Above the other, a chord is turned over.</summary>
    const int LowestRoot = 52, HighestOfChord = 66;

    readonly Dictionary<string, MusicPart> _parts = [];
    readonly Dictionary<string, string> _before = [];
    int _beats;

    public string Title => title;
    public List<MusicNote> Notes { get; } = [];

    /// <summary>Who plays from which beat.</summary>
    public List<(string Players, float Beat)> Sections { get; } = [];

    /// <summary>Reads <c>Dew | 80 4/4</c>, to which "swing" may be added.</summary>
    public static MusicTune Parse(TableLine line)
    {
        var match = Measure().Match(line.Cells[1]);
        if (!match.Success)
            throw new RecipeException($"\"{line.Cells[1]}\" should be beats a minute and a bar, like 80 4/4, 96 3/4 or 100 4/4 swing");
        var (tempo, beats) = (int.Parse(match.Groups["tempo"].Value), int.Parse(match.Groups["beats"].Value));
        return new MusicTune(line.Cells[0], tempo, beats, match.Groups["swing"].Success);
    }

    public void AddPart(string name, string text) => _parts[name] = MusicPart.Parse(text, beatsPerBar);

    /// <summary>
    /// Reads <c>music box a, flute c, kalimba 1.5.8.5., bass</c>. The first leads; who is named alone goes on as before.
    /// </summary>
    public void AddSection(string text, ICollection<string> musicians)
    {
        var players = Array.ConvertAll(text.Split(',', StringSplitOptions.TrimEntries), player => ReadPlayer(player, musicians));
        var lead = FindPart(players[0].Who, players[0].What);
        if (Sections.Count == 0)
            _beats = players.Max(player => _parts.GetValueOrDefault(player.What)?.Upbeat ?? 0);
        AddVoice(players[0].Who, lead, behind: 0);
        var behind = Behind + 6 * MathF.Log10(players.Length - 1); // they are never loud in the same moment
        foreach (var (who, what) in players[1..])
        {
            if (what.Length > 1)
                AddFigure(who, what, lead, behind);
            else if (FindPart(who, what) is var part && part.Beats <= lead.Beats)
                AddVoice(who, part, behind);
            else
                throw new RecipeException($"the {who} would play longer than who leads");
        }
        Sections.Add((text, _beats));
        _beats += lead.Beats;
    }

    /// <summary>When a beat comes: the last three bars slow down.</summary>
    public float SecondsAt(float beat)
    {
        var late = MathF.Max(0, beat - _beats + 3 * beatsPerBar);
        var swing = swings && beat % 1 == 0.5f ? 1 / 6f : 0;
        return (beat + swing + late * late / 50) * 60 / beatsPerMinute;
    }

    (string Who, string What) ReadPlayer(string text, ICollection<string> musicians)
    {
        var match = Player().Match(text);
        var who = match.Groups["who"].Value;
        if (!musicians.Contains(who))
            throw new RecipeException($"no musician is called \"{who}\", there are {string.Join(", ", musicians)}");
        if (match.Groups["what"] is { Success: true } what)
            _before[who] = what.Value;
        return (who, _before.GetValueOrDefault(who, ""));
    }

    MusicPart FindPart(string who, string name) =>
        _parts.TryGetValue(name, out var part) ? part : throw new RecipeException($"there is no part for the {who}");

    void AddVoice(string who, MusicPart part, float behind)
    {
        foreach (var note in part.Notes)
            Add(note with { Musician = who }, behind);
    }

    /// <summary>The figure begins anew with every chord.</summary>
    void AddFigure(string who, string figure, MusicPart lead, float behind)
    {
        if (lead.Chords.Count == 0)
            throw new RecipeException($"the {who} finds no chords with who leads");
        foreach (var (index, (start, chord)) in lead.Chords.Index())
        {
            var end = index + 1 < lead.Chords.Count ? lead.Chords[index + 1].Beat : lead.Beats;
            var root = LowestRoot + chord.Root;
            for (var beat = start; beat < end; beat += 0.5f)
            {
                var place = (int)(2 * (beat - start)) % figure.Length;
                var length = (1 + figure.Skip(place + 1).TakeWhile(static sign => sign == '-').Count()) / 2f;
                AddTones(new MusicNote(beat, MathF.Min(length, end - beat), root) { Musician = who }, chord.Read(figure[place]), behind);
            }
        }
    }

    void AddTones(MusicNote root, int[] tones, float behind)
    {
        foreach (var tone in tones)
        {
            var pitch = root.Pitch + tone;
            if (root.Musician == "bass")
                pitch = LowestRoot - 12 + (pitch - LowestRoot) % 12;
            else if (tones.Length > 1 && pitch > HighestOfChord)
                pitch -= 12;
            Add(root with { Pitch = pitch }, behind + 8 * MathF.Log10(tones.Length));
        }
    }

    void Add(MusicNote note, float behind) => Notes.Add(note with
    {
        Beat = _beats + note.Beat,
        Leads = behind == 0,
        Decibel = -behind - (note.Beat % 1 == 0 ? 0 : BetweenBeats),
    });

    [GeneratedRegex("^(?<tempo>[1-9][0-9]{1,2}) (?<beats>[34])/4(?<swing> swing)?$")]
    private static partial Regex Measure();

    [GeneratedRegex("^(?<who>.+?)( (?<what>[a-z]|[13589x.-]{2,}))?$")]
    private static partial Regex Player();
}
