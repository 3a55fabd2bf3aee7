/*
 * Passes a lesson's wishes on to the presenter of the finger's panel. What shows a finger or a
 * highlight goes through ShowPanel, which brings the panel up first; the other calls for the panel
 * use the presenter kept since construction and leave the panel as it is.
 */
namespace SlimeFarm;

/// <summary>Shows the lessons on the finger's panel.</summary>
public sealed class TutorialPresenter : ITutorialPresenter
{
    readonly GameStageUI _ui;
    readonly UIPanelTutorialFingerPresenter _fingerPresenter;

    public TutorialPresenter(GameStageUI ui)
    {
        _ui = ui;
        // Opens the panel as soon as the lessons are taken up, so the kept presenter exists before
        // any call to hide; the finger is then hidden until a step asks for it.
        _fingerPresenter = ShowPanel();
        HideFinger();
    }

    public void ShowFinger(string targetId, LocalizedString textMessage, bool showLeftClick, bool showRightClick) =>
        ShowPanel().ShowFinger(targetId, textMessage, showLeftClick, showRightClick);

    public void HideFinger() => _fingerPresenter.HideFinger();

    public void ShowHighlight(string targetId, LocalizedString textMessage) => ShowPanel().ShowHighlight(targetId, textMessage);

    public void HideHighlight() => _fingerPresenter.HideHighlight();

    public void ShowNpc(UINpcPortraitImage.EType type) => _fingerPresenter.ShowNpc(type);

    public void ShowWay(IReadOnlyList<TutorialWaypoint> way) => _fingerPresenter.ShowWay(way);

    public void HideAll() => HideFinger();

    public bool IsShowUI(EUIPanel panelType) => _ui.ManagerUI.IsShow(panelType);

    public GameStageContext GetCurrentStageContext() => _ui.GetContext();

    /// <summary>Each time anew: the screen may have been cleared, or something may have opened before it.</summary>
    UIPanelTutorialFingerPresenter ShowPanel() => _ui.ManagerUI.ShowUIPresenter<UIPanelTutorialFingerPresenter>(EUIPanel.TutorialFinger)!;
}
