using static SlimeFarm.StageSaveLoadManager;

namespace SlimeFarm;

/// <summary>Takes the player from the title into the farm that he chose there, and back when he leaves it.</summary>
public sealed class GameMainFSMState_030_GameStart : State<GameMain>
{
    static GameManagers Managers { get; } = new();

    public override void OnEnter() => EnterFarm().Forget("Starting the farm");

    async Task EnterFarm()
    {
        var slot = Math.Max(0, Managers.Stage.GetCurrentSaveSlot());
        Managers.Stage.SetSaveSlot(slot);
        var result = await Managers.Stage.CreateStage();
        if (!Managers.Stage.TryGetCurrent(out var stage))
        {
            ReturnToTitle(slot).Forget("Returning to the title");
            return;
        }
        stage.OnEventStageExit += _ => ReturnToTitle(slot).Forget("Returning to the title");
        if (HasStarted(result))
            return;
        var reason = result == LoadResultCode.FailedFatal ? "FailedFatal" : "UnknownSaveFileLoadFailed";
        await Managers.UI.Interactions.ShowMessageBox(
            EMessageBoxType.OkOnly, GameLocalization.GetDefault(reason), GameLocalization.GetDefault("InformationTitleError"));
        stage.DestroyStage();
    }

    /// <summary>The farm is still being left when this is called; its slot stays chosen.</summary>
    async Task ReturnToTitle(int slot)
    {
        await Wait.NextFrame();
        Managers.Stage.SetSaveSlot(slot);
        Machine.ChangeTo<GameMainFSMState_010_Load>();
    }

    static bool HasStarted(LoadResultCode result) => result is LoadResultCode.Succeeded or LoadResultCode.CreatedNewSlot
        or LoadResultCode.RestoredFromBackup or LoadResultCode.QuarantinedAndRecreated;
}
