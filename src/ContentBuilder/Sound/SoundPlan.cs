namespace SlimeFarm.ContentBuilder;

/// <summary>Reads the sound tables into jobs and gathers their faults, so that a designer sees all of them at once.</summary>
sealed class SoundPlan
{
    readonly Dictionary<string, SoundJob> _jobs = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<string, SoundLayer> _musicians = [];
    readonly List<string> _errors = [];
    string _musicianSources = "";

    public SoundPlan(string contentFolder)
    {
        ReadTable(contentFolder, "sound/effect.txt", 3, line => AddSounds(line, "sound/effect/"));
        ReadTable(contentFolder, "sound/ui.txt", 3, line => AddSounds(line, "sound/ui/"));
        ReadTable(contentFolder, "sound/musician.txt", 2, AddMusician);
        ReadTable(contentFolder, "sound/music.txt", 6, AddTune);
    }

    public IReadOnlyCollection<SoundJob> Jobs => _jobs.Values;
    public IReadOnlyList<string> Errors => _errors;

    void ReadTable(string folder, string file, int columns, Action<TableLine> read)
    {
        if (!File.Exists(Path.Combine(folder, file)))
        {
            _errors.Add($"{file} is missing");
            return;
        }
        foreach (var line in TableLine.Read(folder, file, columns))
        {
            try
            {
                read(line);
            }
            catch (RecipeException fault)
            {
                _errors.Add(line.Fault(fault.Message));
            }
        }
    }

    void AddSounds(TableLine line, string folder)
    {
        var recipe = RecipeParser.Parse(line.Cells[1]);
        foreach (var (key, semitones) in SoundVariants.Read(line.Cells[0], line.Cells[2]))
            Add(new SoundJob($"{folder}{key}.wav", $"{line.Cells[1]}|{semitones}", () => EffectRenderer.Render(recipe, key, semitones)));
    }

    void AddMusician(TableLine line)
    {
        if (!MusicRenderer.Musicians.Contains(line.Cells[0]))
            throw new RecipeException($"no musician is called \"{line.Cells[0]}\", there are {string.Join(", ", MusicRenderer.Musicians)}");
        _musicians[line.Cells[0]] = RecipeParser.ParseMusician(line.Cells[1]);
        _musicianSources += line.Source;
    }

    void AddTune(TableLine line)
    {
        var tune = MusicTune.Parse(line);
        if (MusicRenderer.Musicians.Except(MusicRenderer.Leads).Prepend(tune.Lead).FirstOrDefault(name => !_musicians.ContainsKey(name)) is { } missing)
            throw new RecipeException($"the {missing} has no recipe in musician.txt");
        Add(new SoundJob($"music/{tune.Title}.wav", line.Source + _musicianSources, () => MusicRenderer.Render(tune, _musicians)));
    }

    void Add(SoundJob job)
    {
        if (!_jobs.TryAdd(job.Path, job))
            throw new RecipeException($"{job.Path} is made by an earlier line already");
    }
}
