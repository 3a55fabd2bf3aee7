namespace SlimeFarm;

/// <summary>Clears away everything that a farm has left behind, then shows the title again.</summary>
public sealed class GameMainFSMState_010_Load : State<GameMain>
{
    public override void OnEnter()
    {
        var managers = new GameManagers();
        managers.UI.HideAll(except: EUIPanel.TooltipSimple);
        managers.Cursor.ClearEvent();
        managers.Time.Clear();
        Services.Get<StageObjectIDGen>().Clear();
        ShowEverything(managers);
        GameTitleSettingData.Apply();
        if (managers.Stage.HasCopyToTry)
            Machine.ChangeTo<GameMainFSMState_030_GameStart>();
        else
            Machine.ChangeTo<GameMainFSMState_020_Title>();
    }

    /// <summary>The farm may have been left while something was hidden, and the size of its interface is its own.</summary>
    static void ShowEverything(GameManagers managers)
    {
        Ui.World.Visible = true;
        managers.UI.ShowMainCanvas(true);
        managers.UI.ShowOverlayCanvas(true);
        managers.UI.SetAllCanvasLock(false);
        managers.UI.SetMainCanvasAlpha(1, 0);
        managers.UI.SetCanvasScale(1);
        managers.UI.WindowsEscapeKeySetup(true);
        if (!managers.Camera.isGameCameraActive)
            managers.Camera.ToggleGameCamera();
    }
}
