namespace SlimeFarm.ContentBuilder;

/// <summary>Reads the sound tables into jobs and gathers their faults.</summary>
sealed class SoundPlan
{
    readonly Dictionary<string, SoundJob> _jobs = new(StringComparer.OrdinalIgnoreCase);

    public SoundPlan(string contentFolder) => Errors =
    [
        .. TableLine.Read(contentFolder, "sound/effect.txt", 3, line => AddSounds(line, "sound/effect/")),
        .. TableLine.Read(contentFolder, "sound/ui.txt", 3, line => AddSounds(line, "sound/ui/")),
        .. new MusicBook(contentFolder).Errors,
    ];

    public IReadOnlyCollection<SoundJob> Jobs => _jobs.Values;
    public IReadOnlyList<string> Errors { get; }

    void AddSounds(TableLine line, string folder)
    {
        var recipe = RecipeParser.Parse(line.Cells[1]);
        foreach (var (key, semitones) in SoundVariants.Read(line.Cells[0], line.Cells[2]))
            Add(new SoundJob($"{folder}{key}.wav", $"{line.Cells[1]}|{semitones}", () => EffectRenderer.Render(recipe, key, semitones)));
    }

    void Add(SoundJob job)
    {
        if (!_jobs.TryAdd(job.Path, job))
            throw new RecipeException($"{job.Path} is made by an earlier line already");
    }
}
