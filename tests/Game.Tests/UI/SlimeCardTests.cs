using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests.UI;

/// <summary>The cards and windows that show one slime.</summary>
[Collection("Loop")]
public sealed class SlimeCardTests : IDisposable
{
    readonly WholeGame _game = new();
    readonly GameStage _stage;

    public SlimeCardTests()
    {
        _stage = _game.BeginFarm();
        _game.Player.Wait(2);
        Farms.WelcomeNewSlimes();
    }

    ManagerUI Panels => _stage.UI.ManagerUI;

    StageActor_Slime[] Slimes => _stage.Data.Actors.Slimes;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void EveryNewcomerIsGreetedHoweverTheCardBeforeWasClosed()
    {
        var kinds = _stage.Data.MasterData.ActorData.SlimeDataList.Where(static kind => kind.ShouldPersist).Take(3).ToArray();
        Greet(kinds[0]);
        Greet(kinds[1]);
        _game.Player.Wait(0.5f);
        Assert.True(Says(kinds[0].GetObjectName()));

        _game.Player.Press(Key.Escape);
        _game.Player.Wait(1);
        Assert.True(Says(kinds[1].GetObjectName()));

        Panels.HideUI(EUIPanel.StageActorSlimeNew);
        Greet(kinds[2]); // while the card fades
        _game.Player.Wait(1);
        Assert.True(Says(kinds[2].GetObjectName()));

        Click("Ok");
        Assert.False(Panels.IsShow(EUIPanel.StageActorSlimeNew));
    }

    [Fact]
    public void AKeyThatWasMeantForTheFarmPutsNoCardAwayUnseen()
    {
        Greet(_stage.Data.MasterData.ActorData.SlimeDataList.First(static kind => kind.ShouldPersist));
        _game.Player.Wait(0.4f);
        _game.Player.Press(Key.Return);
        _game.Player.Wait(0.5f);
        _game.Player.Click(new Vector2(3, 700)); // beside it
        _game.Player.Wait(0.7f);
        Assert.True(Panels.IsShow(EUIPanel.StageActorSlimeNew));

        _game.Player.Press(Key.Return);
        Assert.False(Panels.IsShow(EUIPanel.StageActorSlimeNew));
    }

    [Fact]
    public void TheCardOfASlimeThatGoesToBedGoesToo()
    {
        WorldMessageBroker.Publish(new ShowStageObjectHud(Slimes[0]));
        _game.Player.Wait(0.5f);
        Assert.NotNull(Ui.Find("SlimeDetails"));

        Slimes[0].Context.BungalowInstanceId = 1;
        _game.Player.Wait(0.1f);
        Assert.Null(Ui.Find("SlimeDetails"));
    }

    [Fact]
    public void TheCardGoesWhenAWindowShowsItsSlimeAndComesOnlyForOthers()
    {
        AddSecondSlime();
        WorldMessageBroker.Publish(new ShowStageObjectHud(Slimes[0]));
        Click("SlimeDetails");
        Assert.Equal((true, null), (Panels.IsShow(EUIPanel.StageActorSlimeViewer), Ui.Find("SlimeDetails")));

        WorldMessageBroker.Publish(new ShowStageObjectHud(Slimes[0]));
        Assert.Null(Ui.Find("SlimeDetails"));

        WorldMessageBroker.Publish(new ShowStageObjectHud(Slimes[1]));
        Assert.NotNull(Ui.Find("SlimeDetails"));
    }

    [Fact]
    public void TheCardDoesNotComeBackOverWhatWasPlaced()
    {
        Farms.AddGems(10000);
        WorldMessageBroker.Publish(new ShowStageObjectHud(Slimes[0]));
        _game.Player.Wait(0.5f);
        Assert.NotNull(Ui.Find("SlimeDetails"));

        using var loop = FrameLoop.Enter();
        _stage.Logic.PreviewFacilityPurchasing(EBuildingType.LogBench);
        _stage.Logic.TryCancelWork();
        _game.Player.Wait(0.5f);
        Assert.Null(Ui.Find("SlimeDetails"));
    }

    [Fact]
    public void ANewNameIsOnTheCardAtOnce()
    {
        var slime = Slimes[0];
        var oldName = slime.ObjectName;
        WorldMessageBroker.Publish(new ShowStageObjectHud(slime));
        Click("Hud.Slimes");
        Click($"Slime{slime.InstanceID}");
        Click("RenameSlime");
        Type("  "); // in place of the old name
        _game.Player.Press(Key.Return);
        Assert.Equal((oldName, true), (slime.ObjectName, Panels.IsShow(EUIPanel.StageActorNameChanger)));
        Type("Pudding ");
        _game.Player.Press(Key.Return);
        Assert.Equal((true, false), (Says("Pudding"), Says(oldName)));
    }

    [Fact]
    public void CardAndWindowGoWithTheirSlimes()
    {
        AddSecondSlime();
        WorldMessageBroker.Publish(new ShowStageActorStat(Slimes[1], UseAnotherWindow: false));
        WorldMessageBroker.Publish(new ShowStageObjectHud(Slimes[0]));
        _game.Player.Wait(0.5f);
        Assert.Equal((true, true), (Panels.IsShow(EUIPanel.StageActorSlimeViewer), Ui.Find("SlimeDetails") != null));

        foreach (var slime in Slimes.ToArray())
            slime.Despawn();
        _game.Player.Step();
        Assert.Equal((false, false), (Panels.IsShow(EUIPanel.StageActorSlimeViewer), Ui.Find("SlimeDetails") != null));
    }

    [Fact]
    public void OnlyWhoIsAwakeIsOfferedToTheMergeMachine()
    {
        using var loop = FrameLoop.Enter();
        var kind = _stage.Data.MasterData.ActorData.SlimeDataList.First(static kind => kind is { ShouldPersist: true, IsMergeable: true });
        _stage.Logic.TrySpawnSlime(kind, ERarity.Common, Vector2.Zero, Vector2.One, isIntroduced: false).Forget("Adding a grown-up");
        _game.Player.Wait(1);
        var slime = Slimes.Single(slime => slime.Data == kind);
        WorldMessageBroker.Publish(new ShowStageObjectHud(slime));
        Click("SlimeDetails");
        var button = Ui.Find<UICommonManageSlimeDetail>()!.EnumerateAll().Single(static part => part.Name == "MergeSlime");
        Assert.True(button.IsShown);

        slime.Context.BungalowInstanceId = 1;
        _game.Player.Wait(1.1f);
        Assert.False(button.IsShown);
    }

    [Fact]
    public void ASlimeNeverHasTwoWindowsAndAFurtherOneStepsAside()
    {
        using var loop = FrameLoop.Enter();
        AddSecondSlime();
        foreach (var (index, isAnother) in new[] { (0, false), (1, true), (0, true), (1, false) })
        {
            WorldMessageBroker.Publish(new ShowStageActorStat(Slimes[index], isAnother));
            _game.Player.Wait(0.5f);
        }
        Assert.Equal(2, Panels.GetShown(EUIPanel.StageActorSlimeViewer).Count());
        Assert.Equal(2, Ui.EnumerateVisible().OfType<SidePanel>().DistinctBy(static frame => frame.ScreenBounds).Count());

        _game.Player.Press(Key.Escape);
        _game.Player.Wait(0.5f);
        var left = (UIPanelStageActorSlimeViewerPresenter)Assert.Single(Panels.GetShown(EUIPanel.StageActorSlimeViewer));
        Assert.Same(Slimes[0], left.GetActor());
        Assert.Empty(_game.Player.Errors);
    }

    [Fact]
    public void OddColoursLeaveTheFaceAloneAndTheNextSlimeHasItsOwn()
    {
        var (well, kind) = (new SlimeWell(100), Slimes[0].SlimeData);
        well.Show(kind, ERarity.Common, new Hue(140, 1, 1));
        Assert.Equal(("Slime/" + kind.name, "Face/idle"), (well.Picture.Sprite!.Key, well.Picture.Face?.Key));

        well.Show(kind, ERarity.Common);
        Assert.Equal((kind.icon, null), (well.Picture.Sprite, well.Picture.Face));
    }

    [Theory]
    [InlineData(0, 1, 50, -50)]
    [InlineData(390, 1, 400, -50)] // pulled back from the edge
    [InlineData(0, 20, -350, -250)] // the diagonal is full
    public void AWindowFindsAPlaceOfItsOwn(float x, int open, float endsX, float endsY)
    {
        var start = new Vector2(x, 0);
        var others = Enumerable.Range(0, open).Select(i => start + i * new Vector2(50, -50)).ToArray();
        var place = WindowPlacement.Find(start, new Vector2(200), new Vector2(1000, 800), others);
        Assert.InRange(Vector2.Distance(new Vector2(endsX, endsY), place), 0, 0.01f);
    }

    void AddSecondSlime()
    {
        using var loop = FrameLoop.Enter();
        Farms.AddSlime();
        _game.Player.Wait(2);
        Farms.WelcomeNewSlimes();
    }

    static bool Says(string words) => Ui.EnumerateVisible().OfType<Text>().Any(text => text.Value == words);

    void Greet(SlimeData kind) =>
        _stage.UI.Show(EUIPanel.StageActorSlimeNew, kind, ERarity.Mythic, _stage.Data.Player.Context.SlimeBook);

    void Type(string text)
    {
        Input.FeedText(text);
        _game.Player.Step();
    }

    void Click(string name)
    {
        ((Pressable)Ui.Find(name)!).Click();
        _game.Player.Wait(0.5f);
    }
}
