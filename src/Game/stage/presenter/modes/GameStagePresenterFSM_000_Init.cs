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
        return Task.CompletedTask;
    }
}
