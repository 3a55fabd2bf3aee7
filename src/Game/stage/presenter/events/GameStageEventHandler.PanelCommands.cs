using R3;
using static SlimeFarm.BM_UIPanelOpen;
using static SlimeFarm.BM_WorldHud.ECmdType;

namespace SlimeFarm;

public sealed partial class GameStageEventHandler
{
    /// <summary>Nothing follows any more: the player has turned to something else.</summary>
    public void ClearUIPanelEvent() => _disposablesUIPanelEvent.Clear();

    void HearPanelCommands()
    {
        OnCommand<BM_MainUIPanelOpen>(command => UI.ShowPanelByMainMenuType(command._type));
        OnCommand<BM_UIPanelOpen>(OpenPanel);
        OnCommand<BM_WorldHud>(command => ChangeWindow(command.CommandType));
    }

    void OpenPanel(BM_UIPanelOpen command)
    {
        if (command.UIPanelEvents.Count > 0)
            ClearUIPanelEvent();
        foreach (var followUp in command.UIPanelEvents)
            Await(new UIViewEvent(command.Type, followUp.EventType), followUp);
        UI.ManagerUI.SetDefaultIgnorePanelGroup(command.IgnorePanelGroup);
        try
        {
            UI.ShowUIByPanelType(command.Type, command.IgnorePanelGroup, command.Params);
        }
        finally
        {
            UI.ManagerUI.SetDefaultIgnorePanelGroup(false);
        }
    }

    void Await(UIViewEvent cue, BM_UIPanelOpenEvent followUp)
    {
        var waiting = new SingleAssignmentDisposable().AddTo(_disposablesUIPanelEvent);
        waiting.Disposable = WorldMessageBroker.Receive<UIViewEvent>().Subscribe(message =>
        {
            if (message != cue)
                return;
            waiting.Dispose();
            if (followUp.ActionType == BM_UIPanelOpenEvent.EBM_UIPanelOpenActionType.PanelOpen)
                UI.Show(followUp.ActionTargetPanel);
            else
                UI.ManagerUI.HideUI(followUp.ActionTargetPanel);
        });
    }

    void ChangeWindow(BM_WorldHud.ECmdType command)
    {
        var window = Data.Player.Context.Setting.WindowSystem;
        switch (command)
        {
            case ZoomIn or ZoomOut:
                var index = OptionWindowSystem.GetIndexByPPU(window.PixelPerUnit);
                WorldMessageBroker.Publish(new ChangeResolution(index + (command == ZoomIn ? -1 : 1)));
                break;
            case WidthUp or WidthDown:
                WorldMessageBroker.Publish(new ChangeFrameWidth(window.FrameWidth + (command == WidthUp ? 1 : -1)));
                break;
            case FrameModeOn or FrameModeOff:
                WorldMessageBroker.Publish(new ChangeFrameMode(command == FrameModeOn));
                break;
        }
    }
}
