namespace SlimeFarm.ContentBuilder;

/// <summary>What a bake did. With errors in the tables nothing is made at all.</summary>
public sealed record SoundBakeResult(int Made, int Kept, IReadOnlyList<string> Errors);

/// <summary>Turns the recipes of content/sound into the sound files that the game loads.</summary>
public sealed class SoundBaker
{
    const string StampFile = "sound/stamps.txt";

    static readonly string[] OutputFolders = ["sound/effect", "sound/ui", "music"];

    public SoundBakeResult Bake(string contentFolder, string outputFolder)
    {
        var plan = new SoundPlan(contentFolder);
        if (plan.Errors.Count > 0)
            return new SoundBakeResult(0, 0, plan.Errors);

        var stampPath = Path.Combine(outputFolder, StampFile);
        var stamps = File.Exists(stampPath) ? File.ReadAllLines(stampPath).ToHashSet() : [];
        var stale = plan.Jobs.Where(job => !stamps.Contains(ToStamp(job)) || !File.Exists(Path.Combine(outputFolder, job.Path))).ToList();
        RemoveOrphans(outputFolder, plan.Jobs);
        if (stale.Count == 0)
            return new SoundBakeResult(0, plan.Jobs.Count, []);

        // Without stamps a bake that breaks off is begun again from nothing.
        Directory.CreateDirectory(Path.GetDirectoryName(stampPath)!);
        File.Delete(stampPath);
        Parallel.ForEach(stale.OrderByDescending(IsMusic), job => job.Render().Save(Path.Combine(outputFolder, job.Path)));
        File.WriteAllLines(stampPath, plan.Jobs.Select(ToStamp));
        return new SoundBakeResult(stale.Count, plan.Jobs.Count - stale.Count, []);
    }

    static string ToStamp(SoundJob job) => $"{job.Stamp} {job.Path}";

    static bool IsMusic(SoundJob job) => job.Path.StartsWith("music/");

    static void RemoveOrphans(string outputFolder, IEnumerable<SoundJob> jobs)
    {
        var wanted = jobs.Select(job => Path.GetFullPath(job.Path, Path.GetFullPath(outputFolder))).ToHashSet();
        foreach (var folder in OutputFolders.Select(folder => Path.Combine(outputFolder, folder)).Where(Directory.Exists))
        {
            foreach (var file in Directory.GetFiles(folder, "*.wav", SearchOption.AllDirectories))
                if (!wanted.Contains(Path.GetFullPath(file)))
                    File.Delete(file);
        }
    }
}
