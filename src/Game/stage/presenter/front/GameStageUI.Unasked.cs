namespace SlimeFarm;

/// <summary>What opens by itself waits until the player has time for it: a press that is meant for the farm must not fall on it.</summary>
public sealed partial class GameStageUI
{
    /// <summary>Real seconds for which his hand has to have rested. Who is never idle gets it in a short pause after a while.</summary>
    const double Rest = 1.2, ShortRest = 0.6, Patience = 10;

    Task WaitForPlayer()
    {
        var start = Clocks.Real.Now;
        return Wait.Until(
            () => Input.RestedFor >= (Clocks.Real.Now < start + Patience ? Rest : ShortRest) && HasPlayerTime(),
            CurrentStage.StageCancellationToken);
    }

    bool HasPlayerTime() => !ManagerCursor.IsWorking && !IsAnyPageShown && !ManagerUI.IsAsking && !ManagerUI.IsShow(EUIPanel.NotiBoxWithNpc)
        && Presenter.FSM.Is<GameStagePresenterFSM_100_Play>() && !ManagerUI.IsShow(EUIPanel.FarmHouseLevelUpCutScene)
        && !ManagerUI.IsShow(EUIPanel.CutScene);
}
