namespace SlimeFarm;

/// <summary>The farm's one door to panels, questions and notices.</summary>
public sealed partial class GameStageUI : GameStageBase
{
    const float NewSlimePause = 1;

    public GameStageUI(GameStage currentStage, ManagerUI managerUI, ManagerCursor managerCursor) : base(currentStage)
    {
        ManagerUI = managerUI;
        ManagerCursor = managerCursor;
        NpcNoti = new GameStageUI_NpcNoti(this);
        BuildingMenus = new UIWorldBuildingMenus(currentStage);
    }

    public ManagerUI ManagerUI { get; }

    public GameStageUI_NpcNoti NpcNoti { get; }

    public UIWorldBuildingMenus BuildingMenus { get; }

    ManagerCursor ManagerCursor { get; }

    public override void Dispose()
    {
        base.Dispose();
        BuildingMenus.Dispose();
    }

    /// <summary>Shows a panel with its arguments and the stage's context.</summary>
    public UIPresenterBase? Show(EUIPanel panel, params object[] parameters) => ManagerUI.ShowUI(panel, [.. parameters, GetContext()]);

    /// <summary>Shows a panel, or hides it when it is there already.</summary>
    public void TogglePanel(EUIPanel panelType, params object[] customParameters)
    {
        if (ManagerUI.IsShow(panelType))
        {
            if (ManagerUI.TryGetView<UIViewBase>(panelType, out var view) && !view.IsNew)
                view.Hide();
            return;
        }
        Show(panelType, customParameters);
        Data.Player.Context.EventLog.AddLog(new PlayerEvent(EPlayerEventType.UIPanelOpen) { UIPanelType = panelType });
    }

    /// <summary>The card of a slime that the player has never had before; it comes when the slime has been seen.</summary>
    public void ShowNewSlime(SlimeData newSlimeData, ERarity rarity, NewSlimeOccasion occasion = default) =>
        Greet(newSlimeData, rarity, occasion).Forget("Greeting a newcomer");

    public void ShowWorldHud(bool show) => ShowOrHide(
        EUIPanel.WorldHUD, show,
        new UIWorldHudParams(Data.Player.Context.Setting.WindowSystem.IsFrameMode, Data.Player.Context.InGameTime));

    /// <summary>Keeps the player's hands off while something must not be disturbed.</summary>
    public void TouchLock(bool show, string waitMessage = "") =>
        ShowOrHide(EUIPanel.TouchLock, show, new UIPanelTouchLockParams(waitMessage));

    async Task Greet(SlimeData kind, ERarity rarity, NewSlimeOccasion occasion)
    {
        await Clocks.Real.Delay(NewSlimePause, CurrentStage.StageCancellationToken);
        await WaitForPlayer();
        Show(EUIPanel.StageActorSlimeNew, kind, rarity, Data.Player.Context.SlimeBook, occasion);
    }

    UIPresenterBase? ShowOrHide(EUIPanel panel, bool show, params object[] parameters)
    {
        if (show)
            return Show(panel, parameters);
        ManagerUI.HideUI(panel);
        return null;
    }
}
