using static SlimeFarm.BM_WorldHudMenu;

namespace SlimeFarm;

/// <summary>The pages of the menu bar.</summary>
public sealed partial class GameStageUI
{
    public void ProcessWorldHudMenu(ECommandType command)
    {
        switch (command)
        {
            case ECommandType.Home:
                ShowFarmHouse(UIPanelFarmHouseFacilityView.MyBuildings);
                break;
            case ECommandType.Shop:
                ShowFarmHouse(UIPanelFarmHouseFacilityView.Shop);
                break;
            case ECommandType.Slime:
                TogglePanel(EUIPanel.MobileMainSlime);
                break;
            case ECommandType.Feed:
                TogglePanel(EUIPanel.MobileMainSlimeFeed);
                break;
            case ECommandType.Collection:
                TogglePanel(EUIPanel.MobileMainSlimeCollection);
                break;
            case ECommandType.Setting:
                TogglePanel(EUIPanel.FarmHouseSetting);
                break;
        }
    }

    /// <summary>Opens the farm house's page at a tab. Its door stands open as long as the player is inside.</summary>
    public void ShowFarmHouse(int tabMenuIndex)
    {
        TogglePanel(EUIPanel.FarmHouseFacility, tabMenuIndex);
        if (!ManagerUI.TryGetView<UIPanelFarmHouseFacilityView>(EUIPanel.FarmHouseFacility, out var page) || !page.IsShow)
            return;
        SetDoorOpen(true);
        page.OnInstantEventHide += () => SetDoorOpen(false);
    }

    void SetDoorOpen(bool isOpen) => Presenter.GetFarmHouse()?.Get<StagePropBuilding_FarmHouse>()?.SetDoorOpen(isOpen);
}
