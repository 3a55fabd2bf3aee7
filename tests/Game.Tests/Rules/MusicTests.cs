namespace SlimeFarm.Game.Tests.Rules;

/// <summary>Which tune is heard when.</summary>
[Collection("Loop")]
public sealed class MusicTests
{
    [Fact]
    public void TheNightHasItsOwnTuneUnlessThePlayerHasChosenOrRepeatsOne()
    {
        FrameLoop.Reset();
        BGMData[] tunes = [Tune("LanternsOut"), Tune("Dew"), Tune("CarrotWaltz")];
        var music = new MusicPlayer(new MasterData(new GameDatabase(tunes)), new Preferences(new MemoryFiles(), "preferences"));
        var day = music.CurrentBGM;

        Turn(music, isNight: true);
        Assert.Equal("LanternsOut", music.CurrentBGM!.name);
        Turn(music, isNight: false);
        Assert.NotEqual("LanternsOut", music.CurrentBGM.name);

        using (FrameLoop.Enter())
            music.Play(music.Playlist.Single(static tune => tune.IsForNight));
        Turn(music, isNight: false);
        Assert.Equal("LanternsOut", music.CurrentBGM.name);

        music.SetLoopBGM(day);
        var before = music.CurrentBGM;
        Turn(music, isNight: true);
        Assert.Equal(before, music.CurrentBGM);
    }

    static void Turn(MusicPlayer music, bool isNight)
    {
        Task change;
        using (FrameLoop.Enter())
            change = music.SetNight(isNight);
        OtherThreads.Await(() => change.IsCompleted, static () => FrameLoop.Step(0.05f));
    }

    static BGMData Tune(string name) => new() { guid = name, title = name, name = name, IsForNight = name == "LanternsOut" };
}
