namespace SlimeFarm.ContentBuilder;

/// <summary>What a bake did. With errors in the tables nothing is made at all.</summary>
public sealed record SoundBakeResult(int Made, int Kept, IReadOnlyList<string> Errors);

/// <summary>Turns the recipes of content/sound into the sound files that the game loads. The tunes it plays from their recipes.</summary>
public sealed class SoundBaker
{
    public SoundBakeResult Bake(string contentFolder, string outputFolder)
    {
        var plan = new SoundPlan(contentFolder);
        if (plan.Errors.Count > 0)
            return new SoundBakeResult(0, 0, plan.Errors);

        foreach (var table in new[] { MusicBook.MusicianTable, MusicBook.TuneTable })
            BakedFile.Copy(Path.Combine(contentFolder, table), Path.Combine(outputFolder, table));
        RemoveOrphans(outputFolder, plan.Jobs);
        var stamps = new Stamps(Path.Combine(outputFolder, "sound"));
        var stale = plan.Jobs.Where(job => !stamps.Has(job.Stamp) || !File.Exists(Path.Combine(outputFolder, job.Path))).ToList();
        if (stale.Count > 0)
            stamps.Replace(plan.Jobs.Select(job => job.Stamp), () => Parallel.ForEach(stale, job => Make(job, outputFolder)));
        return new SoundBakeResult(stale.Count, plan.Jobs.Count - stale.Count, []);
    }

    static void Make(SoundJob job, string outputFolder) => BakedFile.Write(Path.Combine(outputFolder, job.Path), job.Render().Write);

    static void RemoveOrphans(string outputFolder, IEnumerable<SoundJob> jobs)
    {
        var wanted = jobs.Select(job => Path.GetFullPath(job.Path, Path.GetFullPath(outputFolder))).ToHashSet();
        foreach (var file in Directory.GetFiles(outputFolder, "*.wav", SearchOption.AllDirectories))
            if (!wanted.Contains(Path.GetFullPath(file)))
                File.Delete(file);
    }
}
