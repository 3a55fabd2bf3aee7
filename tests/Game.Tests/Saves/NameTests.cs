namespace SlimeFarm.Game.Tests.Saves;

[Collection("Loop")]
public sealed class NameTests
{
    [Fact]
    public void OnlyANameThatThePlayerGaveIsSavedAndOutlivesAChangeOfLanguage()
    {
        using var game = new WholeGame();
        var slime = game.BeginFarm().Data.Actors.Slimes[0];
        var (english, saved) = (slime.ObjectName, new StageActorRestoreData());
        slime.GetDataForRestore(saved);
        Assert.Equal("", saved.ObjectName);

        GameLocalization.SetLocale(ELanguage.Korean);
        var korean = slime.ObjectName;
        Assert.NotEqual(english, korean);
        slime.ObjectName = english; // as older farms have it
        Assert.Equal(korean, slime.ObjectName);

        slime.ObjectName = "Wobble";
        slime.GetDataForRestore(saved);
        GameLocalization.SetLocale(ELanguage.English);
        Assert.Equal(("Wobble", "Wobble"), (slime.ObjectName, saved.ObjectName));
    }
}
