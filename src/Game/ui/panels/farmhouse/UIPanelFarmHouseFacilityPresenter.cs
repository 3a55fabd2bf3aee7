namespace SlimeFarm;

/// <summary>Opens the farm house's page at the tab that was asked for.</summary>
public sealed class UIPanelFarmHouseFacilityPresenter : UIPresenterBase<UIPanelFarmHouseFacilityView>
{
    protected override void OnSetupCustomParameters()
    {
        if (!TryGetParameter<int>(out var tabMenuIndex))
            return;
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
