/*
 * Works with two kinds of file: one for each slot with the farm itself, and a shared one with the
 * slot summaries and the id of the slot last saved. The constructor reads the shared file and
 * starts on that slot, or on slot 0 if none is noted. Saving and loading act on CurrentSlotId, so
 * another slot has to be set first. Both can reach SaveSlot: loading does so when the slot has no
 * file yet.
 */
using System.Security.Cryptography;
using System.Text;

namespace SlimeFarm;

/// <summary>Keeps the five save slots: their files, their summaries, and which one is played.</summary>
public sealed class StageSaveLoadManager
{
    /// <summary>How loading a slot ended.</summary>
    public enum LoadResultCode
    {
        None = 0,
        Succeeded = 1,
        CreatedNewSlot = 2,
        RestoredFromBackup = 3,
        QuarantinedAndRecreated = 4,
        FailedFatal = 5,
        AlreadyLoading = 7,
        NeedToCreateNewSlot = 8,
    }

    public const int MaxSlots = 5;
    public const string SaveFileExtension = ".dat";
    public const string DefaultSaveFileName = "save.dat";
    public const string SaveRootKey = "GameStageDataRoot";

    const string LastSlotKey = "LastSaveSlotId";

    readonly IFiles _files;
    readonly SaveFile _summaries;
    /// <summary>
    /// Filled on demand by GetSlotProperty, so that callers share one record for each slot.
    /// </summary>
    readonly Dictionary<int, SaveFileProperies> _properties = [];

    public StageSaveLoadManager(IFiles files)
    {
        _files = files;
        _summaries = SaveFile.Open(files, SummaryPath);
        CurrentSlotId = _summaries.Get(LastSlotKey, 0);
    }

    /// <summary>-1 while no slot is chosen.</summary>
    public int CurrentSlotId { get; private set; }

    static string SummaryPath => Path.Combine(DataFolder.Saves, DefaultSaveFileName);

    public void SetCurrentSlotId(int slotId)
    {
        // -1 skips the range check because it stands for no slot.
        if (slotId != -1)
            CheckSlot(slotId);
        CurrentSlotId = slotId;
    }

    /// <summary>The same record every time: what is changed in it is saved with the slot.</summary>
    public SaveFileProperies GetSlotProperty(int slotId)
    {
        CheckSlot(slotId);
        if (!_properties.TryGetValue(slotId, out var known))
            _properties[slotId] = known = _summaries.Get(GetSavePropertyKeyName(slotId), NewSlot(slotId));
        return known;
    }

    public List<SaveFileProperies> GetAllSlotsProperies() => [.. Enumerable.Range(0, MaxSlots).Select(GetSlotProperty)];

    public void DeleteSlot(int slotId)
    {
        CheckSlot(slotId);
        _files.Delete(PathOf(slotId));
        // The cached record must go as well, or GetSlotProperty would still return the deleted
        // slot's summary.
        _properties.Remove(slotId);
        _summaries.Remove(GetSavePropertyKeyName(slotId));
        _summaries.Write(_files, SummaryPath);
    }

    public Task<bool> SaveCurrentSlot(IGameStage stage)
    {
        if (CurrentSlotId < 0 || !stage.CanSaveCurrentState())
            return Task.FromResult(false);
        return Task.FromResult(SaveSlot(CurrentSlotId, stage));
    }

    public async Task<LoadResultCode> LoadCurrentSlot(IGameStage stage)
    {
        if (CurrentSlotId < 0)
            return LoadResultCode.FailedFatal;
        // Asked before SaveSlot, which creates the file and would make the slot look old.
        var isNew = !_files.Exists(PathOf(CurrentSlotId));
        // A new slot is first written from the stage as it is now, then read back like any other.
        if (isNew && !SaveSlot(CurrentSlotId, stage))
            return LoadResultCode.FailedFatal;
        var file = SaveFile.Read(_files, PathOf(CurrentSlotId));
        Services.Get<StageObjectIDGen>().LoadToFile(file);
        if (!await stage.LoadFromFile(file, GetSlotProperty(CurrentSlotId)))
            return LoadResultCode.FailedFatal;
        return isNew ? LoadResultCode.QuarantinedAndRecreated : LoadResultCode.Succeeded;
    }

    bool SaveSlot(int slotId, IGameStage stage)
    {
        var file = new SaveFile();
        stage.SaveToFile(file);
        Services.Get<StageObjectIDGen>().SaveToFile(file);
        // Checked before writing, so a stage that supplied no root leaves the earlier save file
        // untouched.
        if (!file.Has(SaveRootKey))
            return false;
        file.Write(_files, PathOf(slotId));
        var properties = GetSlotProperty(slotId);
        // Changes the shared cached record, so holders of it see the new date and level at once.
        properties.SaveDateTime = Clocks.LocalNow;
        properties.FarmLevel = stage.GetLevel();
        _summaries.Set(GetSavePropertyKeyName(slotId), properties);
        _summaries.Set(LastSlotKey, slotId);
        _summaries.Write(_files, SummaryPath);
        return true;
    }

    /// <summary>
    /// Players count from 1: slot 0 gets the number 1 in its name.
    /// </summary>
    static SaveFileProperies NewSlot(int slotId) =>
        new() { SlotId = slotId, SlotName = GameLocalization.GetDefault("New Slot {0}").Replace("{0}", $"{slotId + 1}") };

    static string PathOf(int slotId) => Path.Combine(DataFolder.Saves, GetSlotFileName(slotId));

    /// <summary>
    /// The file name is the SHA-1 of a text such as SAVE_RZ_2.dat, written as 40 lowercase hex
    /// digits without an extension. Changing any part of that text would make existing saves
    /// impossible to find.
    /// </summary>
    static string GetSlotFileName(int slotId) =>
        Convert.ToHexStringLower(SHA1.HashData(Encoding.UTF8.GetBytes($"SAVE_RZ_{slotId}{SaveFileExtension}")));

    /// <summary>
    /// The spelling is part of the stored key; correcting it would lose the summaries already
    /// saved.
    /// </summary>
    static string GetSavePropertyKeyName(int slotId) => $"SaveFileProperies_{slotId}{SaveFileExtension}";

    static void CheckSlot(int slotId)
    {
        if (slotId is < 0 or >= MaxSlots)
            throw new ArgumentOutOfRangeException(nameof(slotId), slotId, "There are five slots, 0 to 4.");
    }
}
