/*
 * Runs EnterFarm as soon as the state is entered: it settles the save slot, may offer a newer
 * backup, creates the stage and judges the result. With a farm it opens the curtain and tells what
 * happened to the save; without one it names the trouble and destroys the stage. Both ways end in
 * ReturnToTitle, which goes through GameMainFSMState_010_Load.
 */
using System.Globalization;
using static SlimeFarm.StageSaveLoadManager;

namespace SlimeFarm;

/// <summary>Takes the player from the title into the farm that he chose there, and back when he leaves it.</summary>
public sealed class GameMainFSMState_030_GameStart : State<GameMain>
{
    static GameManagers Managers { get; } = new();

    public override void OnEnter() => EnterFarm().Forget("Starting the farm");

    async Task EnterFarm()
    {
        // A negative slot becomes 0, and the choice is written back so that the calls below work
        // on the same slot.
        var slot = Math.Max(0, Managers.Stage.GetCurrentSaveSlot());
        Managers.Stage.SetSaveSlot(slot);
        // When OfferBackup gives false, CreateStage is skipped and the result is None; whether
        // there is a current stage then decides how it goes on.
        var result = await OfferBackup(slot) ? await Managers.Stage.CreateStage() : LoadResultCode.None;
        if (!Managers.Stage.TryGetCurrent(out var stage))
        {
            ReturnToTitle(slot).Forget("Returning to the title");
            return;
        }
        // Subscribed before any message is awaited. The failing path below does not call
        // ReturnToTitle itself; it relies on this handler when the stage is destroyed.
        stage.OnEventStageExit += _ => ReturnToTitle(slot).Forget("Returning to the title");
        if (HasFarm(result))
        {
            Owner.Curtain.Open();
            TellAboutSave(result, slot).Forget("Telling what has become of the save");
            return;
        }
        await TellTrouble(result switch
        {
            LoadResultCode.FailedFatal => "FailedFatal",
            LoadResultCode.SavedByNewerGame => "SavedByNewerGame",
            LoadResultCode.CannotBeReadNow => "FarmCannotBeReadNow",
            _ => "UnknownSaveFileLoadFailed",
        });
        stage.DestroyStage();
    }

    /// <summary>False when the player wants a backup that cannot be brought back: he should choose again.</summary>
    static async Task<bool> OfferBackup(int slot)
    {
        // The message box appears when there is a newer backup, not otherwise. Declining it gives
        // true as well, and the save is loaded as it stands.
        if (!Managers.Stage.HasNewerBackup(slot)
            || !await Managers.UI.Interactions.ShowMessageBox(EMessageBoxType.OkCancel, GameLocalization.GetDefault("LocalBackupIsNewer")))
            return true;
        var result = Managers.Stage.TryRestoreFromLocalBackup(slot);
        if (result == RestoreLocalBackupResult.Failed)
            await TellTrouble("LocalBackupRestoreFailed");
        if (result == RestoreLocalBackupResult.Succeeded)
            await Managers.UI.Interactions.ShowMessageBox(EMessageBoxType.OkOnly, GameLocalization.GetDefault("LocalBackupRestored"));
        return result != RestoreLocalBackupResult.Failed;
    }

    /// <summary>No farm is lost, and none comes back from a copy, without a word.</summary>
    static async Task TellAboutSave(LoadResultCode result, int slot)
    {
        // The first two cases exclude each other, but the closed disk is checked apart from them,
        // so a second message can follow the first.
        if (result == LoadResultCode.RestoredFromBackup)
        {
            var date = Managers.Stage.GetSaveFileProperty(slot).SaveDateTime.ToString("yyyy-MM-dd HH:mm", CultureInfo.InvariantCulture);
            await TellTrouble("RestoredFromBackup", new TextArgs { ["date"] = date });
        }
        if (result == LoadResultCode.QuarantinedAndRecreated)
            await TellTrouble("FarmIsLost");
        if (Managers.Stage.IsDiskClosed)
            await TellTrouble("FarmCannotBeSaved");
    }

    static Task TellTrouble(string key, TextArgs? args = null) => Managers.UI.Interactions.ShowMessageBox(
        EMessageBoxType.OkOnly, GameLocalization.GetDefault(key, args), GameLocalization.GetDefault("InformationTitleError"));

    /// <summary>The farm is still being left when this is called; its slot stays chosen.</summary>
    async Task ReturnToTitle(int slot)
    {
        Owner.Curtain.Close();
        // The frame lets the call that reported the exit finish before the state changes.
        await Wait.NextFrame();
        Managers.Stage.SetSaveSlot(slot);
        Machine.ChangeTo<GameMainFSMState_010_Load>();
    }
}
