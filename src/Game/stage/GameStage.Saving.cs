namespace SlimeFarm;

/// <summary>The gate in front of the save: only a farm in play may be written.</summary>
public sealed partial class GameStage
{
    const string Blocked = "Saving is currently blocked.";

    bool _isSaveReady;
    string _saveBlockedReason = "Stage is initializing.";

    /// <summary>The player has played here: there is something to lose.</summary>
    public bool HasBeenPlayed { get; private set; }

    public bool CanSaveCurrentState() => _isSaveReady && !_isDisposed && !_isDestroying;

    public string GetSaveBlockedReason() => _saveBlockedReason.Length > 0 ? _saveBlockedReason : Blocked;

    public void MarkSaveBlocked(string? reason)
    {
        _isSaveReady = false;
        _saveBlockedReason = reason ?? Blocked;
    }

    public void MarkSaveReady()
    {
        _isSaveReady = true;
        _saveBlockedReason = "";
        if (HasBeenPlayed)
            return;
        Log.Info("The farm is played.");
        HasBeenPlayed = true;
        if (Data.Player.HasRolledBack) // not before: now everything stands on the farm again
            Save(notiToUser: false).Forget("Saving a lesson that was sent back");
    }

    public void SaveToFile(SaveFile file) => Data.SaveToFile(file);

    /// <summary>Saves the farm into its slot; the player hears of a failure only when the caller wants it.</summary>
    public async Task<bool> Save(bool notiToUser)
    {
        if (SaveFileProperies == null)
            return false;
        if (await Managers.Stage.StoreCurrent())
            return true;
        if (!notiToUser)
            return false;
        Report("saveFailed");
        UI.ShowOkMessage(GameLocalization.GetDefault(Managers.Stage.IsDiskClosed ? "FarmCannotBeSaved" : "SaveFailedRetry"))
            .Forget("Telling that saving failed");
        return false;
    }
}
