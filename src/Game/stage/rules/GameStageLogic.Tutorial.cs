namespace SlimeFarm;

/// <summary>What the farm has to do with the lessons of a new player.</summary>
public sealed partial class GameStageLogic
{
    const string HasBeenTaught = "TUTORIAL_HAS_BEEN_COMPLETED";

    /// <summary>Somebody has finished or skipped the lessons on this device.</summary>
    public static bool TutorialHasBeenTutorialCompleted() => Services.Get<Preferences>().GetText(HasBeenTaught) != "";

    public bool IsTutorialSkipped() => Player.Tutorial.State == TutorialState.Skipped;

    public bool IsTutorialNotStarted() => Player.Tutorial.State == TutorialState.NotStarted;

    /// <summary>The last lesson is over: from now on the guest grows up like any slime.</summary>
    public void OnTutorialAllFinish()
    {
        Player.Statistics.OnTutorialAllFinish();
        Player.Statistics.Set(EStatisticsType.TutorialComplete, 1);
        foreach (var slime in Data.Actors.GetActorsOfType<StageActor_Slime>())
            slime.Context.IsOnTutorial = false;
        RememberPupil();
        UI.Refresh();
    }

    /// <summary>The player needs neither the story nor the lessons.</summary>
    public void TutorialSkip()
    {
        Data.Contents.Context.IsCutsceneViewComplete = true;
        Player.Tutorial.SkipTutorial();
        CurrentStage.TutorialController.Stop();
        RememberPupil();
    }

    /// <summary>The player has had enough: everything becomes as it would be after the last lesson.</summary>
    public void LeaveLessons()
    {
        TutorialSkip();
        if (Data.Props.TryGet(EBuildingType.PreviewForInstall, out var marks))
            Array.ForEach([.. marks], static mark => mark.Despawn());
        GiveFirstSlime();
        OnTutorialAllFinish();
    }

    static void RememberPupil()
    {
        var preferences = Services.Get<Preferences>();
        preferences.Set(HasBeenTaught, "true");
        preferences.Save();
    }
}
