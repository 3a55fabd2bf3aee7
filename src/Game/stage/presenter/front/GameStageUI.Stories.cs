namespace SlimeFarm;

/// <summary>What the player is told and shown along the way.</summary>
public sealed partial class GameStageUI
{
    /// <summary>What the new level of the farm house has changed.</summary>
    public void ShowFarmLevelupCutScene(bool show, int farmLevel) =>
        ShowOrHide(EUIPanel.FarmHouseLevelUpCutScene, show, new UIPanelFarmHouseLevelUpCutSceneParams(farmLevel));
}
