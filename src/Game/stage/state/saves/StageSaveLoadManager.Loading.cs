namespace SlimeFarm;

/// <summary>How a farm is read: from the slot's file or, when that is damaged, from the newest copy that is whole.</summary>
public sealed partial class StageSaveLoadManager
{
    bool _isLoading;

    /// <summary>How loading a slot ended.</summary>
    public enum LoadResultCode
    {
        None = 0,
        Succeeded = 1,
        CreatedNewSlot = 2,
        RestoredFromBackup = 3,
        QuarantinedAndRecreated = 4,
        FailedFatal = 5,
        SavedByNewerGame = 6,
        AlreadyLoading = 7,
    }

    /// <summary>Fills the freshly generated stage with the chosen slot's farm, or begins a new one there.</summary>
    public async Task<LoadResultCode> LoadCurrentSlot(IGameStage stage)
    {
        if (_isLoading)
            return LoadResultCode.AlreadyLoading;
        var slotId = CurrentSlotId;
        if (slotId < 0)
            return LoadResultCode.FailedFatal;
        _isLoading = true;
        try
        {
            await Wait.Until(() => !_isSaving);
            var result = await LoadSlot(slotId, stage);
            var isNew = result is LoadResultCode.CreatedNewSlot or LoadResultCode.QuarantinedAndRecreated;
            return isNew && !await CreateNewSlotData(slotId, stage) ? LoadResultCode.FailedFatal : result;
        }
        catch (SaveFileException e) when (e.Fault == SaveFault.TooNew)
        {
            Log.Warning(e.Message);
            return LoadResultCode.SavedByNewerGame;
        }
        catch (Exception e) // a cancellation too: the farm is being left, its save is healthy and stays as it is
        {
            Log.Exception(e, $"Loading slot {slotId} failed");
            return LoadResultCode.FailedFatal;
        }
        finally
        {
            _isLoading = false;
        }
    }

    async Task<LoadResultCode> LoadSlot(int slotId, IGameStage stage)
    {
        var path = PathOf(slotId);
        if (!_files.Exists(path) && !_summaries.Has(GetSavePropertyKeyName(slotId)))
            return LoadResultCode.CreatedNewSlot;
        foreach (var file in GetFilesToLoad(slotId))
        {
            if (ReadFarm(slotId, file) is not { } farm || !await TryLoad(slotId, farm, stage))
                continue;
            if (file == path)
                return LoadResultCode.Succeeded;
            Try($"Putting '{file}' in the place of the damaged save", () =>
            {
                Quarantine(path);
                farm.Write(_files, path);
            });
            return LoadResultCode.RestoredFromBackup;
        }
        Quarantine(path);
        return LoadResultCode.QuarantinedAndRecreated;
    }

    /// <summary>The slot's own file, then its copies from the newest to the oldest.</summary>
    IEnumerable<string> GetFilesToLoad(int slotId)
    {
        var path = PathOf(slotId);
        yield return path;
        var copies = GetLocalBackupList(slotId);
        var backup = path + FilesExtensions.BackupEnding;
        if (TryRead(backup) is { } farm)
            copies.Add((backup, SummaryIn(farm)?.SaveDateTime ?? DateTime.MinValue));
        foreach (var (copy, _) in copies.OrderByDescending(static copy => copy.Time))
            yield return copy;
    }

    /// <summary>None when the file holds no whole farm of this slot.</summary>
    SaveFile? ReadFarm(int slotId, string path)
    {
        if (TryRead(path) is not { } farm)
            return null;
        if (farm.Has(SaveRootKey) && (SummaryIn(farm)?.SlotId ?? slotId) == slotId)
            return farm;
        Log.Warning($"'{path}' holds no farm of slot {slotId}.");
        return null;
    }

    /// <summary>None when the file is missing or damaged. One that a newer game has written throws: it is healthy and must stay.</summary>
    SaveFile? TryRead(string path)
    {
        try
        {
            return _files.Exists(path) ? SaveFile.Read(_files, path) : null;
        }
        catch (Exception e) when (e is UnauthorizedAccessException or IOException and not SaveFileException { Fault: SaveFault.TooNew })
        {
            Log.Warning($"'{path}' cannot be read: {e.Message}");
            return null;
        }
    }

    /// <summary>The file knows best when it was saved. After a failure the stage is as if nothing had happened.</summary>
    async Task<bool> TryLoad(int slotId, SaveFile farm, IGameStage stage)
    {
        var summary = GetSlotProperty(slotId);
        if (SummaryIn(farm) is { } saved)
            (summary.SaveDateTime, summary.FarmLevel, summary.PlayTime) = (saved.SaveDateTime, saved.FarmLevel, saved.PlayTime);
        try
        {
            Services.Get<StageObjectIDGen>().LoadToFile(farm);
            if (await stage.LoadFromFile(farm, summary))
                return true;
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Log.Warning($"The farm of slot {slotId} from {summary.SaveDateTime:s} cannot be brought to life: {e.Message}");
        }
        stage.ResetForNextLoad();
        Services.Get<StageObjectIDGen>().Clear();
        return false;
    }

    /// <summary>Begins a farm in the slot. It can be played even if the disk takes nothing.</summary>
    async Task<bool> CreateNewSlotData(int slotId, IGameStage stage)
    {
        GetSlotProperty(slotId).PlayTime = 0;
        var farm = CopyFarm(slotId, stage);
        await SaveSlot(slotId, farm, withBackup: false);
        return await TryLoad(slotId, farm, stage);
    }

    /// <summary>Moves a damaged file aside. Nothing ever deletes it: it may hold what somebody can still save.</summary>
    void Quarantine(string path)
    {
        if (_files.Exists(path))
            _files.Move(path, $"{path}.corrupt-{Clocks.LocalNow:yyyyMMdd_HHmmss}{SaveFileExtension}");
    }
}
