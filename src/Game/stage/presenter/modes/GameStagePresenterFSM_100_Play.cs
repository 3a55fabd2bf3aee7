namespace SlimeFarm;

/// <summary>The farm lives and can be saved. It is entered again after everything that was placed or arranged.</summary>
public sealed class GameStagePresenterFSM_100_Play : GameStagePresenterFSMBase
{
    /// <summary>The click that has ended something else is not meant for the farm.</summary>
    const float DeafSeconds = 0.5f;

    const float SecondsToLook = 1;

    protected override async Task Enter()
    {
        Managers.ContentLockManager.RefreshAll();
        if (Data.Player.Context.Tutorial.IsCompleteAll())
            Logic.GiveFirstSlime();
        else
            TakeUpLessons();
        Owner.Cursor.BlockGlobalClickTemporarily(DeafSeconds);
        Managers.UI.SetMainCanvasAlpha(1, PanelFade);
        var wait = Stage.CanSaveCurrentState() ? PanelFade : SecondsToLook; // back from placing, what can be seen can be pressed
        await Clocks.Real.Delay(wait, Stage.StageCancellationToken); // a panel that stops the farm may have opened
        Run();
        Stage.MarkSaveReady();
    }

    protected override Task OnFailed()
    {
        Run();
        return Task.CompletedTask;
    }

    void TakeUpLessons()
    {
        Logic.TutorialSetup();
        Logic.TutorialStart();
    }

    /// <summary>The player may have begun to place the next thing meanwhile.</summary>
    void Run()
    {
        if (Owner.FSM.Is<GameStagePresenterFSM_100_Play>())
            Managers.UI.SetMainCanvasLock(false);
        Managers.Time.Resume(Stage);
    }
}
