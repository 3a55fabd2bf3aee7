namespace SlimeFarm;

/// <summary>What opens by itself waits until the player has time for it: a press that is meant for the farm must not fall on it.</summary>
public sealed partial class GameStageUI
{
    /// <summary>
    /// Real seconds for which his hand has to have rested. Who is never idle gets it in a short pause after a while, and who never stops
    /// moving the pointer gets it when he presses nothing.
    /// </summary>
    const double Rest = 1.2, ShortRest = 0.6, Patience = 10, LongestSweep = 30;

    Task WaitForPlayer()
    {
        var start = Clocks.Real.Now;
        return Wait.Until(() => HasRested(Clocks.Real.Now - start) && HasPlayerTime(), CurrentStage.StageCancellationToken);
    }

    static bool HasRested(double waited) => waited < Patience
        ? Input.RestedFor >= Rest
        : (waited < LongestSweep ? Input.RestedFor : Input.HeldNothingFor) >= ShortRest;

    bool HasPlayerTime() => !ManagerCursor.IsWorking && !IsAnyPageShown && !ManagerUI.IsAsking && !ManagerUI.IsShow(EUIPanel.NotiBoxWithNpc)
        && Presenter.FSM.Is<GameStagePresenterFSM_100_Play>() && !ManagerUI.IsShow(EUIPanel.FarmHouseLevelUpCutScene)
        && !ManagerUI.IsShow(EUIPanel.CutScene) && !Data.Contents.Context.LuminarieController.IsDarkWanted;
}
