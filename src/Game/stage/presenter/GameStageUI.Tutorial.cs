namespace SlimeFarm;

public sealed partial class GameStageUI
{
    /// <summary>Leads the player along a way: the finger points to the last thing on it that he can click now.</summary>
    public void ShowFinger(IReadOnlyList<TutorialHint> way) => Show(EUIPanel.TutorialFinger, way);

    public void HideFinger() => ManagerUI.HideUI(EUIPanel.TutorialFinger);
}
