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
        var slotId = CurrentSlotId;
        if (slotId < 0)
            return false;
        if (!stage.CanSaveCurrentState())
        {
            Log.Warning("SaveCurrentSlot skipped. " + stage.GetSaveBlockedReason());
            return false;
        }
        SaveFile? farm = null;
        Try($"Copying the farm of slot {slotId}", () => farm = CopyFarm(slotId, stage));
        return farm != null && await SaveSlot(slotId, farm, withBackup: true);
    }

    /// <summary>The same on this thread, for a program that will run no further frame.</summary>
    public bool SaveCurrentSlotAtOnce(IGameStage stage)
    {
        Task.WaitAny(_writing);
        var wasInline = Worker.IsInline;
        (_isSaving, Worker.IsInline) = (false, true);
        var saving = SaveCurrentSlot(stage);
        Worker.IsInline = wasInline;
        return saving.Result;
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
        try
        {
            await (_writing = Worker.Run(() => WriteFarm(slotId, farm)));
            IsDiskClosed = false;
            Log.Info("SaveCurrentSlot: COMPLETE");
            await (_writing = SaveSlotProperties(slotId, SummaryIn(farm)!, withBackup));
            return true;
        }
        catch (Exception e)
        {
            IsDiskClosed = IsDiskTrouble(e);
            Log.Exception(e, $"Saving slot {slotId} failed");
            return false;
        }
        finally
        {
            _isSaving = false;
        }
    }

    /// <summary>The farm is safe already: what fails here is logged.</summary>
    Task SaveSlotProperties(int slotId, SaveFileProperies saved, bool withBackup)
    {
        GetSlotProperty(slotId).Follow(saved);
        _summaries.Set(GetSavePropertyKeyName(slotId), saved);
        _summaries.Set(LastSlotKey, slotId);
        Log.Info($"slotProperies saved {saved}");
        var summaries = _summaries.ToBytes();
        return Worker.Run(() =>
        {
            WriteSummaries(summaries);
            if (withBackup)
                Try("Taking a backup of the farm", () => SaveLocalBackup(slotId, saved));
        });
    }

    /// <summary>A file that is damaged is moved aside: it must not push out its good copy.</summary>
    void WriteFarm(int slotId, SaveFile farm)
    {
        if (!farm.Has(SaveRootKey))
            throw new InvalidOperationException($"세이브 tmp 검증 실패: {GetSlotFileName(slotId)}{FilesExtensions.UnfinishedEnding}");
        var path = SlotPath(slotId);
        if (_rejected.Contains(path) || TryRead(path) == null)
            Quarantine(path);
        else
            _files.Backup(path);
        _rejected.Clear();
        farm.Write(_files, path);
    }
}
