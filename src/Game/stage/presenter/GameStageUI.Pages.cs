using static SlimeFarm.BM_WorldHudMenu;

namespace SlimeFarm;

/// <summary>The pages of the menu bar.</summary>
public sealed partial class GameStageUI
{
    public void ProcessWorldHudMenu(ECommandType command) => TogglePanel(command switch
    {
        ECommandType.Slime => EUIPanel.MobileMainSlime,
        ECommandType.Feed => EUIPanel.MobileMainSlimeFeed,
        ECommandType.Collection => EUIPanel.MobileMainSlimeCollection,
        ECommandType.Setting => EUIPanel.FarmHouseSetting,
        _ => EUIPanel.FarmHouseFacility,
    });
}
