namespace SlimeFarm;

/// <summary>
/// How a farm is read: from the slot's file or, when that is damaged, from the newest copy that is whole. Only damage moves a file aside.
/// </summary>
public sealed partial class StageSaveLoadManager
{
    /// <summary>Files whose farm was loaded and could not be entered. They stay until a copy has been played and saved.</summary>
    readonly HashSet<string> _rejected = [];

    string _loadedFile = "";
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
        NeedToCreateNewSlot = 8,
        CannotBeReadNow = 9,
    }

    /// <summary>A farm was rejected, and the next load goes on with its copy.</summary>
    public bool HasCopyToTry { get; private set; }

    /// <summary>The load has ended with a farm that can be started.</summary>
    public static bool HasFarm(LoadResultCode result) => result is LoadResultCode.Succeeded or LoadResultCode.CreatedNewSlot
        or LoadResultCode.RestoredFromBackup or LoadResultCode.QuarantinedAndRecreated;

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
            if (!HasCopyToTry)
                _rejected.Clear();
            HasCopyToTry = false;
            var wasLivedIn = await Insist(() => _files.Exists(SlotPath(slotId)))
                || (GetStoredSummary(slotId) != null && !IsDeleted(slotId));
            _lastNumbers[slotId] = Math.Max(_lastNumbers[slotId], GetHighestBackupNumber(slotId));
            var result = wasLivedIn ? await LoadSlot(slotId, stage) : LoadResultCode.NeedToCreateNewSlot;
            if (result != LoadResultCode.NeedToCreateNewSlot)
                return result;
            if (!await CreateNewSlotData(slotId, stage))
                return LoadResultCode.FailedFatal;
            return wasLivedIn ? LoadResultCode.QuarantinedAndRecreated : LoadResultCode.CreatedNewSlot;
        }
        catch (SaveFileException e) when (e.Fault == SaveFault.TooNew)
        {
            Log.Warning(e.Message);
            return LoadResultCode.SavedByNewerGame;
        }
        catch (Exception e) // a cancellation too: the farm is being left, its save is healthy and stays as it is
        {
            Log.Exception(e, $"Loading slot {slotId} failed");
            return DiskTrouble.Is(e) || MemoryTrouble.Is(e) ? LoadResultCode.CannotBeReadNow : LoadResultCode.FailedFatal;
        }
        finally
        {
            _isLoading = false;
        }
    }

    /// <summary>The farm that was loaded last cannot be entered; true when there is a copy of it to go on with.</summary>
    public bool RejectLoadedFile()
    {
        _rejected.Add(_loadedFile);
        Try("Looking for a copy of the farm", () => HasCopyToTry = GetFilesToLoad(CurrentSlotId).Any());
        return HasCopyToTry;
    }

    /// <summary>Deletes what a crash has left of a write.</summary>
    public void CleanupCrashArtifacts(string fileName) => Try("Deleting an unfinished save", () =>
    {
        var unfinished = ToSavePath(fileName) + FilesExtensions.UnfinishedEnding;
        if (_files.Exists(unfinished))
            _files.Delete(unfinished);
    });

    async Task<LoadResultCode> LoadSlot(int slotId, IGameStage stage)
    {
        CleanupCrashArtifacts(GetSlotFileName(slotId));
        var path = SlotPath(slotId);
        foreach (var file in GetFilesToLoad(slotId))
        {
            if (await Insist(() => SaveFile.TryRead(_files, file)) is not { } farm || !ValidateFile(slotId, farm)
                || !await TryLoad(slotId, farm, stage))
                continue;
            _loadedFile = file;
            IsDiskClosed = !await CanBeSaved(path, farm);
            if (file == path)
                return LoadResultCode.Succeeded;
            if (_rejected.Count == 0)
                Try($"Putting '{file}' in the place of the damaged save", () => Repair(path, farm));
            return LoadResultCode.RestoredFromBackup;
        }
        if (_rejected.Count > 0)
            return LoadResultCode.FailedFatal; // the fault may be the game's own
        Quarantine(path);
        return LoadResultCode.NeedToCreateNewSlot;
    }

    /// <summary>The slot's own file, then its copies from the newest to the oldest. They are only looked for when needed.</summary>
    IEnumerable<string> GetFilesToLoad(int slotId)
    {
        if (!_rejected.Contains(SlotPath(slotId)))
            yield return SlotPath(slotId);
        foreach (var (copy, _) in GetCopies(slotId).Where(copy => !_rejected.Contains(copy.Path)))
            yield return copy;
    }

    /// <summary>The file holds a farm of this slot. One of the first versions has no summary.</summary>
    static bool ValidateFile(int slotId, SaveFile farm)
    {
        if (farm.Has(SaveRootKey) && (!farm.Has(MetaKey) || SummaryIn(farm)?.SlotId == slotId))
            return true;
        Log.Warning($"A file of slot {slotId} holds no farm of that slot.");
        return false;
    }

    /// <summary>The file knows best when it was saved. After a failure the stage is as if nothing had happened.</summary>
    async Task<bool> TryLoad(int slotId, SaveFile farm, IGameStage stage)
    {
        var summary = GetSlotProperty(slotId);
        if (SummaryIn(farm) is { } saved)
        {
            summary.Follow(saved);
            summary.PlayTime = saved.PlayTime;
            summary.SlotName = (GetStoredSummary(slotId) ?? saved).SlotName;
        }
        try
        {
            Services.Get<StageObjectIDGen>().LoadToFile(farm);
            if (await stage.LoadFromFile(farm, summary))
                return true;
        }
        catch (Exception e) when (e is not OperationCanceledException && !MemoryTrouble.Is(e))
        {
            Log.Warning($"The farm of slot {slotId} from {summary.SaveDateTime:s} cannot be brought to life: {e.Message}");
        }
        InvalidateSlotPropertyCache(slotId);
        stage.ResetForNextLoad();
        Services.Get<StageObjectIDGen>().Clear();
        return false;
    }

    /// <summary>Begins a farm in the slot. It can be played even if the disk takes nothing.</summary>
    async Task<bool> CreateNewSlotData(int slotId, IGameStage stage)
    {
        var summary = GetSlotProperty(slotId);
        (summary.PlayTime, summary.FarmId) = (0, Guid.NewGuid().ToString("N"));
        var farm = CopyFarm(slotId, stage);
        await SaveSlot(slotId, farm, withBackup: false);
        _loadedFile = SlotPath(slotId);
        return await TryLoad(slotId, farm, stage);
    }

    void Repair(string path, SaveFile farm)
    {
        Quarantine(path);
        farm.Write(_files, path);
    }

    /// <summary>Moves a damaged file aside. Nothing ever deletes it: it may hold what somebody can still save.</summary>
    void Quarantine(string path)
    {
        if (!_files.Exists(path))
            return;
        var time = Clocks.LocalNow;
        while (_files.Exists(NameAt(time)))
            time = time.AddSeconds(1);
        _files.Move(path, NameAt(time));

        string NameAt(DateTime at) => $"{path}.corrupt-{at:yyyyMMdd_HHmmss}{SaveFileExtension}";
    }

    /// <summary>Tried with a file as large as the farm: a disk without room is told now, not when the first minutes are lost.</summary>
    async Task<bool> CanBeSaved(string path, SaveFile farm)
    {
        var trial = path + FilesExtensions.UnfinishedEnding;
        try
        {
            await Worker.Run(() => WithRoom(() => _files.Write(trial, farm.ToBytes())));
            return true;
        }
        catch (Exception e) when (DiskTrouble.Is(e))
        {
            Log.Warning($"The farm cannot be saved: {e.Message}");
            return false;
        }
        finally
        {
            Try("Deleting the trial", () => _files.Delete(trial));
        }
    }

    static Task<T> Insist<T>(Func<T> read) => Worker.Run(() => DiskTrouble.Insist(read));
}
