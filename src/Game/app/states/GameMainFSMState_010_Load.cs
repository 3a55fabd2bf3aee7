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
        managers.UI.SetAllCanvasLock(false);
        managers.UI.ShowMainCanvas(true);
        Machine.ChangeTo<GameMainFSMState_020_Title>();
    }
}
