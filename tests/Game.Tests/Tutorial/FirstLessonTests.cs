using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests.Tutorial;

/// <summary>The first thing that a new player is asked to do.</summary>
[Collection("Loop")]
public sealed class FirstLessonTests
{
    [Fact]
    public void AnEnterThatComesTooEarlyForAPageDoesNotEndTheOpening()
    {
        using var game = new WholeGame();
        Farms.BeginStory(game.Player);
        game.Player.Wait(1.2f);
        game.Player.Press(Key.Return); // the next page
        game.Player.Wait(0.5f);
        game.Player.Press(Key.Return);
        game.Player.Wait(0.5f);
        Assert.True(Services.Get<ManagerUI>().IsShow(EUIPanel.CutScene));
    }

    [Fact]
    public void EnterDoesWhatTheFingerShowsAlsoAfterAClickBesideIt()
    {
        using var game = new WholeGame();
        Farms.BeginStory(game.Player);
        Services.Get<ManagerUI>().HideUI(EUIPanel.CutScene);
        game.Player.WaitUntil(static () => Pupil.Target != null);

        game.Player.Click(new Vector2(300, 300));
        game.Player.Wait(0.3f);
        game.Player.Press(Key.Return);
        game.Player.Wait(2);

        Assert.True(Farms.Current.Data.Player.Context.Tutorial.IsCompleteStep("friend.hello", 1));
    }

    [Theory]
    [InlineData(Key.Tab)]
    [InlineData(Key.UpArrow)]
    public void WhoPressesEnterElsewhereIsLedBackToTheFinger(Key away)
    {
        using var game = new WholeGame();
        Farms.BeginStory(game.Player);
        Services.Get<ManagerUI>().HideUI(EUIPanel.CutScene);
        game.Player.WaitUntil(static () => Pupil.Target != null);

        game.Player.Press(away);
        game.Player.Wait(0.3f);
        Assert.False(Keys.IsAt(Pupil.Target!.Value));
        game.Player.Press(Key.Return);
        game.Player.Wait(0.3f);

        Assert.True(Keys.IsAt(Pupil.Target!.Value));
    }

    [Fact]
    public void TheGiftOfADayThatBeganInTheLessonsComesWhenTheyEnd()
    {
        using var game = new WholeGame();
        Farms.BeginStory(game.Player);
        Services.Get<ManagerUI>().HideUI(EUIPanel.CutScene);
        game.Player.WaitUntil(static () => Pupil.Target != null);
        Farms.Current.Data.Player.Context.InGameTime.DayIndex = 2;

        using (FrameLoop.Enter())
            Farms.Current.Logic.LeaveLessons();

        Assert.True(game.Player.WaitUntil(static () => Services.Get<ManagerUI>().IsShow(EUIPanel.MobileDailyGift)));
    }

    [Fact]
    public void ALessonThatIsSentBackIsSavedAtOnce()
    {
        using var game = new WholeGame();
        game.BeginFarm();
        var slots = new GameManagers().Stage;
        var slot = slots.GetCurrentSaveSlot();
        Assert.Equal(0, CountSavesOfLoad());

        var lessons = Farms.Current.Data.Player.Context.Tutorial;
        var field = lessons.GetOrCreateProgress("tutorial_field", 1);
        (lessons.State, field.IsCompleted, field.NextStepIndex) = (TutorialState.InProgress, false, 1);
        Assert.Equal(1, CountSavesOfLoad());

        long CountSavesOfLoad()
        {
            Farms.Leave(game.Player);
            var before = slots.GetSaveFileProperty(slot).SaveNumber;
            Farms.Load(game.Player, slot);
            game.Player.Wait(1);
            return slots.GetSaveFileProperty(slot).SaveNumber - before;
        }
    }

    [Fact]
    public void TheGuestLeavesTheCropsAloneThatThePlayerIsAskedToGather()
    {
        using var game = new WholeGame();
        LearnToHarvest(game.Player);
        var crops = Farms.Current.Data.Props.GetPropsOfType<StagePropFood>().ToArray();

        for (var seconds = 0; seconds < 90; seconds++)
        {
            game.Player.Wait(1);
            Assert.DoesNotContain(crops, static crop => crop.IsReserved || !crop.IsValid);
        }
    }

    [Fact]
    public void WordsStayWhileOneCropAfterTheOtherIsGathered()
    {
        using var game = new WholeGame();
        LearnToHarvest(game.Player);
        var (crop, words) = (Pupil.Target!.Value, Ui.Find<NoticeStrip>()!);

        game.Player.Click(crop.Touch);
        Assert.False(game.Player.WaitUntil(() => words.Alpha < 1, seconds: 1));
        Assert.NotEqual(crop, Pupil.Target);
    }

    [Fact]
    public void WhoOpensTheFoodBowlTooEarlyIsNotSentToBuyWhatLiesOnTheFarm()
    {
        using var game = new WholeGame();
        LearnToHarvest(game.Player);

        game.Player.Click(Places.Find("Hud.Feed"));
        Assert.False(IsSentToMealWithin(seconds: 1));
        Assert.Equal("Close", Pupil.Target?.Control?.Name);

        game.Player.Press(Key.Return);
        Assert.False(IsSentToMealWithin(seconds: 1));
        Assert.IsType<StagePropFood>(Pupil.Target?.Thing);

        bool IsSentToMealWithin(float seconds) => game.Player.WaitUntil(static () => Pupil.Target?.Control?.Name == "Hud.Feed", seconds);
    }

    /// <summary>Until the carrots lie there.</summary>
    static void LearnToHarvest(Player player)
    {
        Farms.BeginStory(player);
        var pupil = new Pupil(player, float.PositiveInfinity, "");
        for (var patience = 200; patience > 0 && Pupil.Target?.Thing is not StagePropFood; patience--)
        {
            pupil.Act();
            Assert.NotEqual("Hud.Feed", Pupil.Target?.Control?.Name); // she speaks of the meal when there is something to eat
        }
        player.Wait(1); // the last one falls
        Assert.IsType<StagePropFood>(Pupil.Target?.Thing);
    }
}
