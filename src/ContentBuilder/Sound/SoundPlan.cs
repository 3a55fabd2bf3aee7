namespace SlimeFarm.ContentBuilder;

/// <summary>Reads the sound tables into jobs and gathers their faults.</summary>
sealed class SoundPlan
{
    readonly Dictionary<string, SoundJob> _jobs = new(StringComparer.OrdinalIgnoreCase);

    public SoundPlan(string contentFolder)
    {
        Errors =
        [
            .. TableLine.Read(contentFolder, "sound/effect.txt", 3, line => AddSounds(line, "sound/effect/")),
            .. TableLine.Read(contentFolder, "sound/ui.txt", 3, line => AddSounds(line, "sound/ui/")),
            .. new MusicBook(contentFolder).Errors,
        ];
        Jobs = [.. _jobs.Values.GroupBy(static job => SoundClip.KindOf(Path.ChangeExtension(job.Path, null))).SelectMany(Level)];
    }

    public IReadOnlyList<SoundJob> Jobs { get; }
    public IReadOnlyList<string> Errors { get; }

    /// <summary>
    /// Variants are equally loud, as loud as they are in the mean: a peak alone says little, and every fifth slime had a softer voice.
    /// </summary>
    static IEnumerable<SoundJob> Level(IEnumerable<SoundJob> variants)
    {
        SoundJob[] jobs = [.. variants];
        var source = string.Join('\n', jobs.Select(static job => job.Source));
        var mean = new Lazy<float>(() => jobs.Average(static job => new Loudness(job.Render()).Loudest));
        return jobs.Length == 1 ? jobs : jobs.Select(job => job with
        {
            Source = source,
            Render = () => EffectRenderer.SetLoudness(job.Render(), mean.Value),
        });
    }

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
