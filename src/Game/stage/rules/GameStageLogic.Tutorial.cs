namespace SlimeFarm;

/// <summary>What the farm has to do with the lessons of a new player.</summary>
public sealed partial class GameStageLogic
{
    const string HasBeenTaught = "TUTORIAL_HAS_BEEN_COMPLETED";

    /// <summary>Somebody has finished or skipped the lessons on this device.</summary>
    public static bool TutorialHasBeenTutorialCompleted() => Services.Get<Preferences>().GetText(HasBeenTaught) != "";

    public bool IsTutorialSkipped() => Player.Tutorial.State == TutorialState.Skipped;

    public bool IsTutorialNotStarted() => Player.Tutorial.State == TutorialState.NotStarted;

    /// <summary>Makes the chapter that is due ready; without one the lessons are over.</summary>
    public void TutorialSetup()
    {
        if (Player.Tutorial.FindNextRunner(Data.MasterData.DataTutorialRunners) is { } chapter)
            CurrentStage.TutorialController.Ready(chapter, TutorialContext.For(CurrentStage));
        else
            OnTutorialAllFinish();
    }

    public void TutorialStart() => CurrentStage.TutorialController.Start();

    /// <summary>Whoever shows a lock looks at it again.</summary>
    public void RefreshContentLock() => Managers.ContentLockManager.RefreshAll();

    /// <summary>A slime for a lesson: it comes quietly, and has what the lesson gives it.</summary>
    public async Task<StageActor_Slime?> TrySpawnGuest(
        SlimeData slimeData, ERarity rarity, Vector2 localPos, Vector2 localScale, bool isIntroduced, Action<StageActor_Slime> furnish)
    {
        var (guest, isNew) = await BringSlime(slimeData, rarity, localPos, localScale, furnish);
        if (isNew && isIntroduced)
            UI.ShowNewSlime(slimeData, rarity);
        return guest;
    }

    /// <summary>The last lesson is over: from now on the guest grows up like any slime.</summary>
    public void OnTutorialAllFinish()
    {
        CurrentStage.TutorialController.OnTutorialAllFinish -= OnTutorialAllFinish;
        Player.Statistics.OnTutorialAllFinish();
        Player.Statistics.Set(EStatisticsType.TutorialComplete, 1);
        foreach (var slime in Data.Actors.Slimes)
            slime.Context.IsOnTutorial = false;
        TutorialSetTutorialHasBeenCompleted();
        UI.Refresh();
        OfferGift();
    }

    /// <summary>The player needs neither the story nor the lessons.</summary>
    public void TutorialSkip()
    {
        Data.Contents.Context.IsCutsceneViewComplete = true;
        Player.Tutorial.SkipTutorial();
        CurrentStage.TutorialController.Stop();
        TutorialSetTutorialHasBeenCompleted();
    }

    /// <summary>The player has had enough: everything becomes as it would be after the last lesson.</summary>
    public void LeaveLessons()
    {
        TutorialSkip();
        if (Data.Props.TryGet(EBuildingType.PreviewForInstall, out var marks))
            Array.ForEach([.. marks], static mark => mark.Despawn());
        GiveFirstSlime();
        RefreshContentLock();
        OnTutorialAllFinish();
    }

    static void TutorialSetTutorialHasBeenCompleted()
    {
        var preferences = Services.Get<Preferences>();
        preferences.Set(HasBeenTaught, "true");
        preferences.Save();
    }
}
