using System.Diagnostics.CodeAnalysis;
using static SlimeFarm.StageSaveLoadManager;

namespace SlimeFarm;

/// <summary>Holds the farm that is played, if there is one, and brings it into and out of its save slot.</summary>
public sealed class ManagerStage : IDisposable
{
    readonly StageSaveLoadManager _slots;
    GameStage? _current;
    Task<bool>? _leaving;

    public ManagerStage(IFiles files) => _slots = new StageSaveLoadManager(files);

    /// <summary>The last save found no room on the disk, or nothing may be written there.</summary>
    public bool IsDiskClosed => _slots.IsDiskClosed;

    public bool TryGetCurrent([NotNullWhen(true)] out GameStage? stage)
    {
        stage = _current;
        return stage != null;
    }

    public int GetCurrentSaveSlot() => _slots.CurrentSlotId;

    public void SetSaveSlot(int slotId) => _slots.SetCurrentSlotId(slotId);

    /// <summary>The summaries of all five slots.</summary>
    public List<SaveFileProperies> GetSaveFileProperties() => _slots.GetAllSlotsProperies();

    public SaveFileProperies GetSaveFileProperty(int slotId) => _slots.GetSlotProperty(slotId);

    public void DeleteSaveSlot(int slotId) => _slots.DeleteSlot(slotId);

    /// <summary>False when the disk does not take the name now.</summary>
    public bool RenameSaveSlot(int slotId, string name) => _slots.RenameSlot(slotId, name);

    public bool HasNewerBackup(int slotId) => _slots.HasNewerBackup(slotId);

    /// <summary>The loaded farm cannot be entered. True when there is a copy, with which the next stage will be created.</summary>
    public bool RejectLoadedFarm() => _slots.RejectLoadedFile();

    /// <summary>A farm was rejected, and its copy has not been tried yet.</summary>
    public bool HasCopyToTry => _slots.HasCopyToTry;

    public RestoreLocalBackupResult TryRestoreFromLocalBackup(int slotId) => _slots.TryRestoreFromLocalBackup(slotId);

    /// <summary>Builds a farm from the chosen slot and starts it. A failed one stays until it is destroyed.</summary>
    public async Task<LoadResultCode> CreateStage()
    {
        var stage = _current = new GameStage(new GameManagers());
        stage.OnEventStageExit += _ => RemoveStage();
        await stage.GenerateStage();
        var result = await RestoreCurrent();
        if (HasFarm(result))
            stage.Startup();
        else
            Log.Error($"Failed to create stage: {result}");
        return result;
    }

    /// <summary>Saves the running farm; false when there is none, when it may not be saved now, or when writing failed.</summary>
    public async Task<bool> StoreCurrent()
    {
        if (_current is not { } stage)
            return false;
        if (await _slots.SaveCurrentSlot(stage))
            return true;
        if (stage.CanSaveCurrentState())
            Log.Error("Game save failed.");
        return false;
    }

    /// <summary>Saves a running farm without another frame: there may be none.</summary>
    public bool StoreCurrentAtOnce() => _current != null && _slots.SaveCurrentSlotAtOnce(_current);

    /// <summary>
    /// Saves a farm that is about to be left, for the title or for good. When that fails the player decides; false means that he stays.
    /// Whoever wants to leave meanwhile gets the same answer.
    /// </summary>
    public Task<bool> TryLeave() => _leaving is { IsCompleted: false } ? _leaving : _leaving = SaveAndLetGo();

    public void Dispose() => _slots.Dispose();

    /// <summary>What was still done after the farm is copied would be undone, so hands and time rest until it is left.</summary>
    async Task<bool> SaveAndLetGo()
    {
        if (_current is not { HasBeenPlayed: true })
            return true;
        var pace = Clocks.Scaled.Scale; // behind a gift time stands still already
        Rest(true, 0);
        if (Input.IsAnythingHeld)
            await Wait.Frames(2); // in the first it is let go, and what was in hand finds its place
        if (await StoreCurrent())
            return true;
        Rest(false, pace);
        return await Services.Get<ManagerUI>().Interactions.ShowMessageBox(
            EMessageBoxType.Final, GameLocalization.GetDefault("SaveFailedQuitConfirm"));
    }

    /// <summary>Walks, timers and flying gems go by the clock itself, which a mere pause of the rules does not stop.</summary>
    static void Rest(bool isResting, float pace) => (Input.IsMuted, Clocks.Scaled.Scale) = (isResting, pace);

    /// <summary>The farm is left; no slot is chosen any more.</summary>
    void RemoveStage()
    {
        _current = null;
        Rest(false, 1);
        SetSaveSlot(-1);
    }

    Task<LoadResultCode> RestoreCurrent() => _current switch
    {
        null => Task.FromResult(LoadResultCode.None),
        { IsGenerated: false } => Task.FromResult(LoadResultCode.FailedFatal),
        _ => _slots.LoadCurrentSlot(_current),
    };
}
