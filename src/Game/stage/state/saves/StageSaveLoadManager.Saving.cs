namespace SlimeFarm;

/// <summary>
/// How a farm is written: copied within the frame, then brought to the disk by another thread. Whenever the machine dies, the slot holds a
/// whole farm, the old or the new one.
/// </summary>
public sealed partial class StageSaveLoadManager
{
    bool _isSaving;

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
        return await SaveSlot(slotId, CopyFarm(slotId, stage), withBackup: true);
    }

    /// <summary>Everything that belongs into the slot's file, as it is in this frame.</summary>
    SaveFile CopyFarm(int slotId, IGameStage stage)
    {
        var summary = GetSlotProperty(slotId);
        (summary.SaveDateTime, summary.FarmLevel) = (Clocks.LocalNow, stage.GetLevel());
        var farm = new SaveFile();
        stage.SaveToFile(farm);
        Services.Get<StageObjectIDGen>().SaveToFile(farm);
        farm.Set(MetaKey, summary);
        return farm;
    }

    async Task<bool> SaveSlot(int slotId, SaveFile farm, bool withBackup)
    {
        _isSaving = true;
        try
        {
            await Worker.Run(() => WriteFarm(PathOf(slotId), farm));
            IsDiskClosed = false;
            await SaveSlotProperties(slotId, SummaryIn(farm)!, withBackup);
            return true;
        }
        catch (Exception e)
        {
            IsDiskClosed = e is IOException or UnauthorizedAccessException;
            Log.Exception(e, $"Saving slot {slotId} failed");
            return false;
        }
        finally
        {
            _isSaving = false;
        }
    }

    /// <summary>The farm is safe already: what fails here is logged.</summary>
    Task SaveSlotProperties(int slotId, SaveFileProperies summary, bool withBackup)
    {
        _summaries.Set(GetSavePropertyKeyName(slotId), summary);
        _summaries.Set(LastSlotKey, slotId);
        var summaries = _summaries.ToBytes();
        return Worker.Run(() =>
        {
            Try("Writing the summaries of the farms", () => _files.Replace(SummaryPath, summaries));
            if (withBackup)
                Try("Taking a backup of the farm", () => SaveLocalBackup(slotId, summary));
        });
    }

    /// <summary>A file that was damaged meanwhile must not push out its good copy.</summary>
    void WriteFarm(string path, SaveFile farm)
    {
        if (!farm.Has(SaveRootKey))
            throw new InvalidOperationException("The farm could not be copied.");
        if (TryRead(path) != null)
            _files.Backup(path);
        farm.Write(_files, path);
    }
}
