namespace SlimeFarm;

/// <summary>
/// How a farm is written: copied within the frame, then brought to the disk by another thread. Whenever the machine dies, the slot holds a
/// whole farm, the old or the new one.
/// </summary>
public sealed partial class StageSaveLoadManager
{
    /// <summary>The highest number of each slot's saves; its backups may be ahead of its farm.</summary>
    readonly long[] _lastNumbers = new long[MaxSlots];

    bool _isSaving;
    Task _writing = Task.CompletedTask;

    /// <summary>The last farm found no room on the disk, or nothing may be written there.</summary>
    public bool IsDiskClosed { get; private set; }

    /// <summary>Saves the farm as it is now; a save that still runs is finished first.</summary>
    public async Task<bool> SaveCurrentSlot(IGameStage stage)
    {
        await Wait.Until(() => !_isSaving);
        return TryCopyFarm(stage) is { } farm && await SaveSlot(CurrentSlotId, farm, withBackup: true);
    }

    /// <summary>The same on this thread, for a program that may run no further frame.</summary>
    public bool SaveCurrentSlotAtOnce(IGameStage stage)
    {
        Task.WaitAny(_writing);
        if (TryCopyFarm(stage) is not { } farm)
            return false;
        Task.WaitAny(_writing = Write(CurrentSlotId, farm, withBackup: true));
        return Conclude(CurrentSlotId, farm);
    }

    SaveFile? TryCopyFarm(IGameStage stage)
    {
        if (CurrentSlotId < 0)
            return null;
        if (!stage.CanSaveCurrentState())
        {
            Log.Warning("SaveCurrentSlot skipped. " + stage.GetSaveBlockedReason());
            return null;
        }
        SaveFile? farm = null;
        Try($"Copying the farm of slot {CurrentSlotId}", () => farm = CopyFarm(CurrentSlotId, stage));
        return farm;
    }

    /// <summary>Everything that belongs into the slot's file, as it is in this frame.</summary>
    SaveFile CopyFarm(int slotId, IGameStage stage)
    {
        var summary = GetSlotProperty(slotId);
        _lastNumbers[slotId] = Math.Max(_lastNumbers[slotId], summary.SaveNumber) + 1;
        var farm = new SaveFile();
        stage.SaveToFile(farm);
        Services.Get<StageObjectIDGen>().SaveToFile(farm);
        farm.Set(MetaKey, summary.ForSave(_lastNumbers[slotId], stage.GetLevel()));
        return farm;
    }

    async Task<bool> SaveSlot(int slotId, SaveFile farm, bool withBackup)
    {
        _isSaving = true;
        await Task.WhenAny(_writing = Write(slotId, farm, withBackup));
        _isSaving = false;
        return Conclude(slotId, farm);
    }

    /// <summary>Fails only when the farm itself is not on the disk in the end.</summary>
    Task Write(int slotId, SaveFile farm, bool withBackup) => Worker.Run(() =>
    {
        WriteFarm(slotId, farm);
        var saved = SummaryIn(farm)!;
        SaveSlotProperties(saved);
        if (withBackup)
            Try("Taking a backup of the farm", () => SaveLocalBackup(farm, saved));
    });

    /// <summary>Whether the farm that was just written is safe.</summary>
    bool Conclude(int slotId, SaveFile farm)
    {
        var fault = _writing.Exception?.InnerException;
        IsDiskClosed = fault != null && DiskTrouble.Is(fault);
        if (fault != null)
        {
            Log.Exception(fault, $"Saving slot {slotId} failed");
            return false;
        }
        GetSlotProperty(slotId).Follow(SummaryIn(farm)!);
        Log.Info("SaveCurrentSlot: COMPLETE");
        return true;
    }

    /// <summary>A farm's name changes in the list only; the farm may know an older one, if the list could not be read before.</summary>
    void SaveSlotProperties(SaveFileProperies saved)
    {
        Log.Info($"slotProperies saved {saved}");
        var key = GetSavePropertyKeyName(saved.SlotId);
        _summaries.Change(summaries =>
        {
            if (summaries.TryGet<SaveFileProperies>(key, out var listed) && listed.FarmId == saved.FarmId)
                saved.SlotName = listed.SlotName;
            summaries.Set(key, saved);
            summaries.Set(LastSlotKey, saved.SlotId);
        });
        _summaries.TrySave();
    }

    void WriteFarm(int slotId, SaveFile farm)
    {
        if (!farm.Has(SaveRootKey))
            throw new InvalidOperationException($"세이브 tmp 검증 실패: {GetSlotFileName(slotId)}{FilesExtensions.UnfinishedEnding}");
        WithRoom(() => ReplaceFarm(SlotPath(slotId), farm));
    }

    /// <summary>A file that is damaged is moved aside: it must not push out its good copy.</summary>
    void ReplaceFarm(string path, SaveFile farm)
    {
        if (!_rejected.Contains(path) && SaveFile.TryRead(_files, path) is { } before)
            before.Write(_files, path + FilesExtensions.BackupEnding);
        else
            Quarantine(path);
        _rejected.Clear();
        farm.Write(_files, path);
    }
}
