namespace SlimeFarm.ContentBuilder;

/// <summary>Checks records against texts, pictures and each other, and against the rules that keep a farm alive.</summary>
sealed class RecordChecker(RecordLibrary library, ContentParts parts, Problems problems)
{
    public void Run()
    {
        library.ForEach(Check);
        if (problems.All.Count > 0)
            return; // the rules about the whole farm need records that can be trusted
        foreach (var problem in FarmRules.Check(library.Records))
            problems.Add("data", "", problem);
    }

    void Check(Record record, string file)
    {
        if (parts.Pictures is { } pictures)
        {
            PictureRules.Complete(record, pictures);
            if (record.icon == null && PictureRules.Candidates(record) is { Count: > 0 } looked)
                problems.Add(file, record.name, $"it has no icon: there is no picture '{string.Join("' or '", looked)}'");
            foreach (var missing in PictureRules.Growth(record).Where(stage => !pictures.Contains(stage)))
                problems.Add(file, record.name, $"it can't be seen growing: there is no picture '{missing}'");
        }
        if (IsNamed(record))
            CheckTexts(record, file);
        foreach (var problem in RecordRules.Check(record))
            problems.Add(file, record.name, problem);
    }

    void CheckTexts(Record record, string file)
    {
        if (!parts.Texts.Has(record.TextTable, record.TextKey))
            problems.Add(file, record.name, $"it has no name: there is no text '{record.TextTable}/{record.TextKey}'");
        else if (record is not (BuffData or BGMData) && !parts.Texts.Has(record.TextTable, record.TextKey + ".Desc"))
            problems.Add(file, record.name, $"it has no description: there is no text '{record.TextTable}/{record.TextKey}.Desc'");
        if (HasDegrees(record) && !parts.Texts.Has(record.TextTable, record.TextKey + ".Effect"))
            problems.Add(file, record.name, $"it doesn't say how much: there is no text '{record.TextTable}/{record.TextKey}.Effect'");
    }

    /// <summary>Whether it is a research that gives more or less. Others are only known or not.</summary>
    static bool HasDegrees(Record record) =>
        record is SlimeLaboratoryData research && research.ValuePerLevel.Values.Any(level => level.EffectValue is not (0 or 1));

    /// <summary>Outlines and butterflies are never talked about.</summary>
    static bool IsNamed(Record record) => record switch
    {
        StageObjectData { ShouldPersist: false } => false,
        GoodsData { Items.Count: 1 } => false,
        _ => record.TextTable.Length > 0,
    };
}
