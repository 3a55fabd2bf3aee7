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
                ShowMyBuildings();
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

    public void ShowMyBuildings() => ShowFarmHouse(UIPanelFarmHouseFacilityView.MyBuildings);

    /// <summary>Opens the farm house's page at a tab, or closes it.</summary>
    public void ShowFarmHouse(int tabMenuIndex) => TogglePanel(EUIPanel.FarmHouseFacility, tabMenuIndex);
}
