using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests.Tutorial;

/// <summary>The first thing that a new player is asked to do.</summary>
[Collection("Loop")]
public sealed class FirstLessonTests
{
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
}
