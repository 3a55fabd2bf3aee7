namespace SlimeFarm.ContentBuilder;

/// <summary>Bakes records and texts into the files that the game reads at start.</summary>
public static class RecordBaker
{
    /// <summary>
    /// Returns everything that is wrong; only faultless content is written. Without <paramref name="spriteKeys"/> pictures are not checked.
    /// </summary>
    public static IReadOnlyList<string> Bake(string contentFolder, string outputFolder, IReadOnlySet<string>? spriteKeys)
    {
        var problems = new Problems();
        var parts = new ContentParts(new TextLibrary(Path.Combine(contentFolder, "text"), problems), spriteKeys);
        var records = new RecordLibrary(Path.Combine(contentFolder, "data"), parts, problems);
        new RecordChecker(records, parts, problems).Run();
        if (problems.All.Count > 0)
            return problems.All;
        parts.Texts.Write(Path.Combine(outputFolder, "text"));
        BakedFile.Write(Path.Combine(outputFolder, "data", "records.bin"), file => RecordFile.Write(file, records.Records));
        return [];
    }
}
