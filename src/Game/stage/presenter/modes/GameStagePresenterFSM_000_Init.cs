namespace SlimeFarm;

/// <summary>The farm is loaded: nothing moves, nobody can touch it.</summary>
public sealed class GameStagePresenterFSM_000_Init : GameStagePresenterFSMBase
{
    protected override Task Enter()
    {
        Managers.Time.Pause(Stage);
        Logic.OnUISizeChanged(Data.Player.Context.Setting.UISize);
        UI.TouchLock(true);
        Managers.Time.SetCustomTimeScale(0);
        Ui.World.Visible = false;
        if (Data.MasterData.DefaultSettings.StageEntryAchievementId is { Length: > 0 } achievement)
            SocialPlatformHelper.UnlockAchievement(achievement, 100).Forget("Telling the platform of a first visit");
        return Task.CompletedTask;
    }
}
