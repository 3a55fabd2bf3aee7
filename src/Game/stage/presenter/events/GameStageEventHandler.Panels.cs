namespace SlimeFarm;

public sealed partial class GameStageEventHandler
{
    const float FaintestWindow = 0.05f;

    void HearPanels()
    {
        OnPanel<UIMsgGoToTitle>(_ => GoToTitle().Forget("Leaving the farm"));
        OnPanel<UIMsgSaveGame>(_ => SaveGame().Forget("Saving the farm"));
        OnPanel<UIMsgSkipLessons>(_ => SkipLessons().Forget("Skipping the lessons"));
        OnPanel<UIMsgGameCameraStateChanged>(_ => Logic.OnGameCameraStateChanged());
        OnPanel<UIMsgUISizeChanged>(message => Logic.OnUISizeChanged(message.Index));
        OnPanel<UIMsgSettingGameOptionChanged>(message =>
        {
            if (message.ModifiedOption == UIMsgSettingGameOptionChanged.EModifiedOption.All)
                Logic.OnGameOptionChanged();
        });
        OnWorld<ChangeWindowTransparent>(message => SetTransparent(message.Alpha));
    }

    /// <summary>A window that cannot be seen at all could never be made opaque again.</summary>
    void SetTransparent(float alpha)
    {
        var window = Data.Player.Context.Setting.WindowSystem;
        window.Transparent = Math.Clamp(alpha, FaintestWindow, 1);
        Services.Get<ManagerWindow>().SetTransparent(window.Transparent);
    }

    async Task GoToTitle()
    {
        if (await CurrentStage.Managers.Stage.TryLeave())
            CurrentStage.DestroyStage();
    }

    async Task SaveGame()
    {
        if (await CurrentStage.Save(notiToUser: true))
            UI.NpcNoti.SaveComplete();
    }

    async Task SkipLessons()
    {
        if (!await UI.ShowOkCancelMessage(GameLocalization.GetDefault("SkipLessonsConfirm"))
            || Data.Player.Context.Tutorial.IsCompleteAll())
            return;
        Logic.LeaveLessons();
        UI.ManagerUI.HideUI(EUIPanel.FarmHouseSetting);
        await CurrentStage.Save(notiToUser: false);
    }
}
