namespace SlimeFarm;

/// <summary>The pages of the menu bar and of the farm house.</summary>
public sealed partial class GameStageUI
{
    static readonly EUIPanel[] MobilePages =
        [EUIPanel.MobileMainSlime, EUIPanel.MobileMainSlimeFeed, EUIPanel.MobileMainSlimeCollection, EUIPanel.MobileMainShop];

    static readonly EUIPanel[] BuildingPages =
    [
        EUIPanel.FarmHouseFacility, EUIPanel.BuildingWindmill, EUIPanel.BuildingRestaurant, EUIPanel.BuildingBungalow,
        EUIPanel.BuildingDecoration,
    ];

    /// <summary>One of the menu bar's four pages is open.</summary>
    public bool IsMobilePageShown => Array.Exists(MobilePages, ManagerUI.IsShow);

    /// <summary>Opens the page behind a number as a click on its building or button would. The caller sets the group rule.</summary>
    public void ShowUIByPanelType(EUIPanel msgType, bool ignorePanelGroup, params object[] msgParams)
    {
        switch (msgType)
        {
            case EUIPanel.StageActorSlimeMerge:
                if (Data.Props.TryGetFirst(EBuildingType.SlimeMerge, out var machine))
                    ShowSlimeMerge(machine, msgParams);
                break;
            case EUIPanel.StageActorSlimeEvolve or (>= EUIPanel.GameInfoSlimeLimit and <= EUIPanel.GameInfoBuildingMoveAndStore):
                TogglePanel(msgType, msgParams);
                break;
            case EUIPanel.FarmHouseFacility:
                ShowFarmHouse(0, msgParams.FirstOrDefault() as int? ?? 0);
                break;
            case EUIPanel.FarmHouseStaticstics:
                TogglePanel(msgType, Data.Player.Context.Statistics);
                break;
            case EUIPanel.MobileHome:
                ShowMobileHome();
                break;
            default:
                ShowPageOfFirstBuilding(msgType);
                break;
        }
    }

    /// <summary>This edition has the menu bar in place of a main menu.</summary>
    public void ShowPanelByMainMenuType(EFarmMenuType type) { }

    /// <summary>In this edition no explanation comes unasked: the help page has them.</summary>
    public Task ShowGameInfoPanel(GameStageDataPlayer_GameInfo.EGameInfo gameInfo) => Task.CompletedTask;

    /// <summary>Does something once, when a panel that exists goes away the next time.</summary>
    public void OnNextHide(EUIPanel panel, Action then)
    {
        if (ManagerUI.TryGetView<UIViewBase>(panel, out var view))
            view.OnInstantEventHide += then;
    }

    /// <summary>The farm itself, without any page that things are bought or served from.</summary>
    public void ShowMobileHome() => ManagerUI.HideUI([.. MobilePages, .. BuildingPages]);

    public void ShowMobileMainSlime() => TogglePanel(EUIPanel.MobileMainSlime);

    public void ShowMobileMainSlimeFeed() => TogglePanel(EUIPanel.MobileMainSlimeFeed);

    public void ShowMobileMainSlimeCollection() => TogglePanel(EUIPanel.MobileMainSlimeCollection);

    public void ShowMobileMainShop() => TogglePanel(EUIPanel.MobileMainShop);

    /// <summary>The options of this farm, not those of the title.</summary>
    public void ShowMobileSlimeSetting() => TogglePanel(EUIPanel.FarmHouseSetting);

    public void ShowMobileLeaderboardAll() => SocialPlatformHelper.ShowLeaderboardsAsync().Forget("Showing the leaderboards");

    public void ShowMyBuildings() => ShowFarmHouse(0, UIPanelFarmHouseFacilityView.MyBuildings);

    /// <summary>Opens the farm house's page at a tab, or closes it. There is only one farm house, whatever its id.</summary>
    public void ShowFarmHouse(int buildingInstanceID, int tabMenuIndex) => TogglePanel(EUIPanel.FarmHouseFacility, tabMenuIndex);

    public void ShowHelp() => Show(EUIPanel.FarmHouseHelp);

    public void ShowSupport() => Show(EUIPanel.FarmHouseSupport);

    public void ShowSlimeBuyOption(SlimeData slimeData, int gemCount) =>
        TogglePanel(EUIPanel.SlimeBuyOption, new UIPanelSlimeBuyOptionParams(slimeData, gemCount));

    public void ShowSlimeViewer(StageActor_Slime slime, bool useAnotherWindow) =>
        ManagerUI.Viewers.ShowOrSpawnDynamic<UIPanelStageActorSlimeViewerPresenter>(
            EUIPanel.StageActorSlimeViewer, viewer => viewer.GetActor() == slime, viewer => viewer.SetActor(slime), useAnotherWindow,
            slime, GetContext());

    public void ShowSlimeDragging() => Show(EUIPanel.SlimeDragging);
}
