namespace SlimeFarm.Engine;

/// <summary>The tunes of the game, a line each, and how its musicians sound. A tune is played into memory only when it is heard.</summary>
public sealed class MusicBook
{
    public const string MusicianTable = "sound/musician.txt", TuneTable = "sound/music.txt";

    readonly Dictionary<string, SoundLayer> _musicians = [];
    readonly Dictionary<string, MusicTune> _tunes = new(StringComparer.OrdinalIgnoreCase);

    public MusicBook(string contentFolder) =>
        Errors = [.. TableLine.Read(contentFolder, MusicianTable, 2, AddMusician), .. TableLine.Read(contentFolder, TuneTable, 6, AddTune)];

    /// <summary>What is wrong with the tables, each with its file and line.</summary>
    public IReadOnlyList<string> Errors { get; }

    public SoundClip? Find(string title) => _tunes.TryGetValue(title, out var tune) ? MusicRenderer.Render(tune, _musicians) : null;

    void AddMusician(TableLine line)
    {
        if (!MusicRenderer.Musicians.Contains(line.Cells[0]))
            throw new RecipeException($"no musician is called \"{line.Cells[0]}\", there are {string.Join(", ", MusicRenderer.Musicians)}");
        _musicians[line.Cells[0]] = RecipeParser.ParseMusician(line.Cells[1]);
    }

    void AddTune(TableLine line)
    {
        var tune = MusicTune.Parse(line);
        if (MusicRenderer.Musicians.Except(MusicRenderer.Leads).Prepend(tune.Lead)
            .FirstOrDefault(name => !_musicians.ContainsKey(name)) is { } missing)
            throw new RecipeException($"the {missing} has no recipe in musician.txt");
        if (!_tunes.TryAdd(tune.Title, tune))
            throw new RecipeException($"\"{tune.Title}\" is the title of an earlier tune already");
    }
}
