using SkiaSharp;
using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests;

[Collection("Loop")]
public sealed class StartUpTests : IDisposable
{
    readonly FakePlatform _platform = new();
    readonly DirectoryInfo _content = Directory.CreateTempSubdirectory("content");

    static Preferences Preferences => Services.Get<Preferences>();

    static bool IsAsked => Services.Get<ManagerUI>().IsShow(EUIPanel.MessageBox);

    public void Dispose() => _content.Delete(recursive: true);

    [Fact]
    public void AsShippedNothingLeavesAndNothingIsAsked()
    {
        using var game = new WholeGame();
        Assert.Equal(0, FrameLoop.Frame);
        game.Player.Wait(3);
        Assert.False(IsAsked);
        game.BeginFarm();

        Assert.False(Services.TryGet<Http>(out _));
        Assert.False(MediationAdsController.IsInitialized || Preferences.Has("USER_REGION"));
        Assert.Empty(game.Player.Errors);
    }

    [Fact]
    public void AGameThatWasUnpackedOnlyInPartDoesNotWaitForTheRest()
    {
        Directory.CreateSymbolicLink(Path.Combine(_content.FullName, "art"), Path.Combine(ContentFolder.Find(), "art"));
        Assert.Throws<InvalidDataException>(() => new GameMain(new HeadlessWindow(), new MemoryFiles(), _content.FullName).Start());
    }

    [Fact]
    public void OnAPlatformWithServicesEverythingArrives()
    {
        using var server = new LoopbackServer();
        _platform.LanguageName = "German";
        using var game = Start(server.Address);
        LoopbackServer.RunUntil(() => !server.Requests.IsEmpty);
        Assert.True(IsAsked);
        game.Player.Wait(1);
        game.Player.Click(Places.Find("Ok"));
        game.Player.Wait(1);
        var stage = game.BeginFarm();
        AdoptForAnAdvertisement(game.Player, stage);
        stage.Data.Player.Context.InGameTime.DayIndex = 4;
        Farms.Leave(game.Player);
        Farms.ComeBack(game.Player);

        Assert.Equal("GET /gateway/ping", server.Requests.Single().Line);
        Assert.Equal(["sign in code"], _platform.Account.Calls);
        Assert.Equal(("gdpr.consent True", 1), (_platform.Ads.Calls[0], Preferences.GetInt("GDPR_CONSENT")));
        Assert.True(AnalyticsService.IsReady && AttPermissionRequest.IsDoneRequestTracking);
        Assert.All(["user player-7", "unlock entry", "days 4"], call => Assert.Contains(call, _platform.Calls));
        Assert.Equal(
            ["generateStageStart", "generateStageComplete", "loadStageStart", "loadStageComplete", "gameEnter", "cutSceneStart"],
            _platform.Calls.Where(call => call.StartsWith("gameplay_")).Take(6).Select(call => call["gameplay_".Length..]));
        Assert.Empty(game.Player.Errors);
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void TheWindowsPlaceIsKeptForTheNextStart(bool isLeft)
    {
        using var game = new WholeGame();
        Assert.Null(GameMain.FindWindowPlace());
        game.Player.Window.Place = new WindowPlace(new SKRectI(10, 20, 810, 620), IsMaximized: true);
        if (isLeft)
            game.Player.Game.Quit();
        else
            game.Player.Game.SaveNow();
        Assert.Equal(game.Player.Window.Place, GameMain.FindWindowPlace());
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void ASilentServiceHoldsTheStartUpForTwoSeconds(bool failsToStart)
    {
        (_platform.Account.FailingStarts, _platform.Account.ProvidersAreSilent) = (failsToStart ? 1 : 0, !failsToStart);
        using var game = Start();
        Assert.InRange(Clocks.Real.Now, 2, 2.1);
        Assert.Null(Ui.Find("Loading"));
        game.Player.Wait(2);

        Assert.Equal(["user device-1"], _platform.Calls);
        Assert.Equal(failsToStart, _platform.Account.IsSignedIn);
    }

    [Theory]
    [InlineData("escape", -1, false), InlineData("clear", -1, false), InlineData("refuse", 0, false), InlineData("enter", 1, true)]
    public void OnlyAnAnswerIsKeptAsOne(string how, int stored, bool consents)
    {
        _platform.LanguageName = "French";
        using var game = Start();
        game.Player.Wait(1);
        if (how == "clear")
            Services.Get<ManagerUI>().HideAll(except: EUIPanel.Title);
        else if (how == "refuse")
            game.Player.Click(Places.Find("Cancel"));
        else
            game.Player.Press(how == "escape" ? Key.Escape : Key.Return);
        game.Player.Wait(1);

        Assert.Equal((stored, $"gdpr.consent {consents}"), (Preferences.GetInt("GDPR_CONSENT", -1), _platform.Ads.Calls[0]));
    }

    void AdoptForAnAdvertisement(Player player, GameStage stage)
    {
        var candidate = stage.Logic.SlimeAdoption.AdoptionAdState.CandidateSlimes[0];
        var adoption = stage.Logic.ProcessMobileSlimeNew(BM_MobileSlimeNew.ECommandType.TakeNewRewardedAdSlime, candidate);
        player.Wait(1);
        player.Click(Places.Find("Ok"));
        Assert.True(player.WaitUntil(() => _platform.Ads.Made[0].WasShown) && !candidate.IsAdopted);
        _platform.Ads.Made[0].Play("open reward close");
        Assert.True(player.WaitUntil(() => adoption.IsCompleted) && candidate.IsAdopted);
    }

    /// <summary>The shipped content, with settings as a port would have them.</summary>
    WholeGame Start(string server = "")
    {
        var shipped = new DirectoryInfo(ContentFolder.Find());
        foreach (var folder in shipped.GetDirectories().Where(folder => folder.Name != "data"))
            Directory.CreateSymbolicLink(Path.Combine(_content.FullName, folder.Name), folder.FullName);
        using var source = File.OpenRead(Path.Combine(shipped.FullName, "data", "records.bin"));
        Assets.Load(shipped.FullName);
        var records = RecordFile.Read(source);
        var settings = records.OfType<SettingsData>().Single();
        (settings.ServerURL, settings.RewardAdUnitId) = (server, "reward");
        (settings.DayCountLeaderboardId, settings.StageEntryAchievementId) = ("days", "entry");
        var data = _content.CreateSubdirectory("data");
        foreach (var file in Directory.GetFiles(Path.Combine(shipped.FullName, "data")))
            File.Copy(file, Path.Combine(data.FullName, Path.GetFileName(file)));
        using (var target = File.Create(Path.Combine(data.FullName, "records.bin")))
            RecordFile.Write(target, records);
        return new WholeGame(platform: _platform.Layer, content: _content.FullName);
    }
}
