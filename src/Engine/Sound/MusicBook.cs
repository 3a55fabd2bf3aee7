namespace SlimeFarm.Engine;

/// <summary>The tunes of the game and how its musicians sound. A tune is played into memory only when it is heard.</summary>
public sealed class MusicBook
{
    public const string MusicianTable = "sound/musician.txt", TuneTable = "sound/music.txt";

    readonly Dictionary<string, SoundLayer> _musicians = [];
    readonly Dictionary<string, MusicTune> _tunes = new(StringComparer.OrdinalIgnoreCase);
    MusicTune? _latest;

    public MusicBook(string contentFolder) =>
        Errors =
        [
            .. TableLine.Read(contentFolder, MusicianTable, 2, AddMusician),
            .. TableLine.Read(contentFolder, TuneTable, 2, AddToTunes),
        ];

    /// <summary>What is wrong with the tables, each with its file and line.</summary>
    public IReadOnlyList<string> Errors { get; }

    public IEnumerable<string> Titles => _tunes.Keys;

    public SoundClip? Find(string title) =>
        _tunes.GetValueOrDefault(title) is { Notes.Count: > 0 } tune ? MusicRenderer.Render(tune, _musicians) : null;

    /// <summary>For judging a tune: its melody, its accompaniment, and who plays from which second.</summary>
    public (SoundClip Melody, SoundClip Others, IReadOnlyList<(string Players, float Start)> Sections) TakeApart(string title)
    {
        var tune = _tunes[title];
        return (
            MusicRenderer.Render(tune, _musicians, static note => note.Leads),
            MusicRenderer.Render(tune, _musicians, static note => !note.Leads),
            tune.Sections.ConvertAll(section => (section.Players, tune.SecondsAt(section.Beat))));
    }

    void AddMusician(TableLine line) => _musicians[line.Cells[0]] = RecipeParser.ParseMusician(line.Cells[1]);

    /// <summary>A title begins a tune. Below a faulty one nothing is read.</summary>
    void AddToTunes(TableLine line)
    {
        var (name, text) = (line.Cells[0], line.Cells[1]);
        if (name == "=")
            _latest?.AddSection(text, _musicians.Keys);
        else if (name.Length == 1)
            _latest?.AddPart(name, text);
        else
            AddTune(line);
    }

    void AddTune(TableLine line)
    {
        _latest = null;
        var tune = MusicTune.Parse(line);
        if (!_tunes.TryAdd(tune.Title, tune))
            throw new RecipeException($"\"{tune.Title}\" is the title of an earlier tune already");
        _latest = tune;
    }
}
