using static SlimeFarm.UIPanelFarmHouseFacilityView;

namespace SlimeFarm;

/// <summary>Opens the farm house's page at the tab that was asked for. The options are shown only when they are.</summary>
public sealed class UIPanelFarmHouseFacilityPresenter : UIPresenterBase<UIPanelFarmHouseFacilityView>
{
    protected override void OnSetupCustomParameters()
    {
        TryGetParameter<int>(out var asked);
        var tabMenuIndex = Math.Clamp(asked, MyBuildings, AsItWas);
        if (tabMenuIndex == AsItWas)
            tabMenuIndex = View.Page == Options ? MyBuildings : View.Page;
        View.Tabs.Tabs[tabMenuIndex].SetSilently(true);
        View.ShowPage(tabMenuIndex);
    }

    protected override void OnShow() => OpenDoor(true);

    protected override void OnHide()
    {
        OpenDoor(false);
        Ctx?.UI.ShowGameInfoPanel(GameStageDataPlayer_GameInfo.EGameInfo.FrameModeInfo).Forget("Explaining the frame");
    }

    void OpenDoor(bool isOpen) => Ctx?.Presenter.GetFarmHouse()?.Get<StagePropBuilding_FarmHouse>()?.SetDoorOpen(isOpen);
}
