namespace SlimeFarm;

/// <summary>Shows the title until the player leaves it.</summary>
public sealed class GameMainFSMState_020_Title : State<GameMain>
{
    TitleScene? _scene;

    public override void OnEnter()
    {
        _scene = new TitleScene();
        ShowTitle().Forget("Showing the title");
    }

    public override void OnExit()
    {
        _scene?.Dispose();
        _scene = null;
    }

    async Task ShowTitle()
    {
        var managers = new GameManagers();
        managers.Sound.MusicPlayer.Play().Forget("Starting the music");
        var title = managers.UI.ShowUI(EUIPanel.Title)!;
        Log.Info("The title is shown.");
        await title.View.OnHideAsync();
        Machine.ChangeTo<GameMainFSMState_030_GameStart>();
    }
}
