namespace SlimeFarm.ContentBuilder;

/// <summary>
/// Which pictures a record shows. Its icon is the picture that it names, else "Icon/FOLDER/NAME", else "FOLDER/NAME": the folder belongs to
/// its kind, NAME is the record's name, and a building's that of its kind.
/// </summary>
static class PictureRules
{
    const int CatchFrames = 4, GrowthStages = 4;

    /// <summary>Stands for a picture while records are baked: only its key is written.</summary>
    public static Sprite Named(string key) => new()
    {
        Key = key,
        Size = default,
        Pivot = default,
        PixelsPerUnit = 1,
        Opaque = default,
    };

    /// <summary>Gives a record the pictures that it doesn't name itself.</summary>
    public static void Complete(Record record, IReadOnlySet<string> known)
    {
        record.icon ??= Scenery(record) ?? Candidates(record).Where(known.Contains).Select(Named).FirstOrDefault();
        if (record is not SlimeData { CatchSprites.Count: 0 } slime)
            return;
        var frames = Enumerable.Range(0, CatchFrames).Select(frame => $"Catch/{slime.name}{frame}");
        slime.CatchSprites = [.. frames.Where(known.Contains).Select(Named)];
        if (slime is { CatchSprites.Count: 0, icon: { } plain })
            slime.CatchSprites.Add(plain);
    }

    /// <summary>The keys at which the icon is looked for; none for kinds without icons.</summary>
    public static IReadOnlyList<string> Candidates(Record record) => record switch
    {
        BuildingData building => Of("Building", BuildingPicture(building)),
        SlimeData => Of("Slime", record.name),
        NpcData => Of("Actor", record.name),
        CropData or FoodData => Of("Food", record.name),
        DecorationData => Of("Decoration", record.name),
        MarketData => Of("Merchant", record.name),
        SlimeLaboratoryData => Of("Research", record.name),
        DailyGiftGroup { SlimeRewards.Count: 0, FoodRewards.Count: 0 } gift => Of("Gift", gift.GroupType.ToString()),
        _ => [],
    };

    /// <summary>What a crop looks like on a field, from just sown to ripe.</summary>
    public static IEnumerable<string> Growth(Record record) =>
        record is CropData ? Enumerable.Range(0, GrowthStages).Select(stage => $"Crops/{record.name}/{stage}") : [];

    static Sprite? Scenery(Record record) => record switch
    {
        StageBackgroundData background => background.BackgroundImage,
        StageBackgroundGroundData ground => ground.BackgroundGroundImage,
        StageBackgroundFrameData frame => frame.BackgroundFrameImage,
        StageBackgroundSetData set => set.BackgroundData.FirstOrDefault()?.BackgroundImage,
        StageWallPaperData wallpaper => wallpaper.WallPaperImage,
        _ => null,
    };

    static string[] Of(string folder, string name) => [$"Icon/{folder}/{name}", $"{folder}/{name}"];

    static string BuildingPicture(BuildingData building) => building.eBuildingType switch
    {
        EBuildingType.FarmHouse => $"FarmHouse{building.BuildingLevel:00}",
        EBuildingType.SlimeTrap => "SlimeTrap0",
        var kind => kind.ToString(),
    };
}
