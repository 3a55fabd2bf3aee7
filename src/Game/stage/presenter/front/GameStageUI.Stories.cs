namespace SlimeFarm;

/// <summary>What the player is told and shown along the way.</summary>
public sealed partial class GameStageUI
{
    /// <summary>Leads the player along a way: the finger points to the last thing on it that he can click now.</summary>
    public void ShowFinger(IReadOnlyList<TutorialHint> way) => Show(EUIPanel.TutorialFinger, way);

    public void HideFinger() => ManagerUI.HideUI(EUIPanel.TutorialFinger);

    /// <summary>What the new level of the farm house has changed.</summary>
    public void ShowFarmLevelupCutScene(bool show, int farmLevel) =>
        ShowOrHide(EUIPanel.FarmHouseLevelUpCutScene, show, new UIPanelFarmHouseLevelUpCutSceneParams(farmLevel));
}
