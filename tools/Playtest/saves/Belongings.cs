namespace SlimeFarm.Playtest;

/// <summary>What a player calls his own, as the disk tells it without a running game.</summary>
/// <param name="Farms">Slots and names.</param>
/// <param name="LastSlot">The one that is chosen on the title.</param>
/// <param name="Gems">Of the first farm; -1 without it.</param>
/// <param name="Settings">Language and volume.</param>
/// <param name="Packs">Those he has made; a star stands for a subscription.</param>
public readonly record struct Belongings(string Farms, int LastSlot, int Gems, string Settings, string Packs)
{
    public static Belongings Read(MemoryFiles disk)
    {
        var files = disk.Copy();
        using var loop = FrameLoop.Enter();
        using var slots = new StageSaveLoadManager(files);
        using var preferences = new Preferences(files, DataFolder.Preferences);
        var packs = new PackLibrary(files, preferences, new GameDatabase([]));
        var farms = slots.GetAllSlotsProperies().Where(static slot => slot.FarmLevel > 0);
        var farm = SaveFile.TryRead(files, Witness.SlotFile(0))?.Get<GameStageDataSaveRoot>(StageSaveLoadManager.SaveRootKey);
        return new Belongings(
            string.Join(", ", farms.Select(static slot => $"{slot.SlotId} {slot.SlotName}")),
            slots.CurrentSlotId,
            farm?.Player!.Inventory.GetItemCount(EItemType.Gem) ?? -1,
            $"{preferences.GetInt("TitleSetting_Language")}, {preferences.GetFloat("TitleSetting_MasterVolume")}",
            string.Join(", ", packs.List(packs.IsMine).Select(static pack => pack.Title + (pack.Status.IsSubscribed ? "*" : "")).Order()));
    }
}
