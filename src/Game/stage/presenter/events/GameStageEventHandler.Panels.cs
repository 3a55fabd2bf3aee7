namespace SlimeFarm;

public sealed partial class GameStageEventHandler
{
    void HearPanels()
    {
        OnPanel<UIMsgGoToTitle>(_ => GoToTitle().Forget("Leaving the farm"));
        OnPanel<UIMsgSaveGame>(_ => SaveGame().Forget("Saving the farm"));
        OnPanel<UIMsgSkipLessons>(_ => SkipLessons().Forget("Skipping the lessons"));
        OnPanel<UIMsgGameCameraStateChanged>(_ => Logic.OnGameCameraStateChanged());
        OnPanel<UIMsgUISizeChanged>(message => Logic.OnUISizeChanged(message.Index));
    }

    /// <summary>Whether a farm is left that could not be saved, the player decides.</summary>
    async Task GoToTitle()
    {
        if (await CurrentStage.Save(notiToUser: false) || await UI.ShowOkCancelMessage(GameLocalization.GetDefault("SaveFailedQuitConfirm")))
            CurrentStage.DestroyStage();
    }

    async Task SaveGame()
    {
        if (await CurrentStage.Save(notiToUser: true))
            UI.NpcNoti.SaveComplete();
    }

    async Task SkipLessons()
    {
        if (!await UI.ShowOkCancelMessage(GameLocalization.GetDefault("SkipLessonsConfirm")) || Data.Player.Context.Tutorial.IsCompleteAll())
            return;
        Logic.LeaveLessons();
        UI.ManagerUI.HideUI(EUIPanel.FarmHouseSetting);
        await CurrentStage.Save(notiToUser: false);
    }
}
