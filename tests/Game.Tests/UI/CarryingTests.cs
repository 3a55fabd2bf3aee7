using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests.UI;

/// <summary>Things that hang from the player's hand, whether keys lead it or the pointer.</summary>
[Collection("Loop")]
public sealed class CarryingTests : IDisposable
{
    readonly WholeGame _game = new();
    readonly GameStage _farm;

    public CarryingTests()
    {
        _farm = _game.BeginFarm();
        Farms.WelcomeNewSlimes(Player);
        Farms.AddGems(1000);
        Ui.Find<FarmFocus>()!.Focus();
    }

    Player Player => _game.Player;

    static bool IsWorking => Services.Get<ManagerCursor>().IsWorking;

    [Fact]
    public void WhoBuysByKeysBeginsAtAFreePlaceWhereverThePointerRests()
    {
        Player.Point(new Vector2(3, 3));
        Take("LogBench");
        Player.Press(Key.Return);
        Player.Wait(1);

        Assert.Equal((1, false), (_farm.Data.Props.GetBuildingCount(EBuildingType.LogBench), IsWorking));
    }

    [Theory]
    [InlineData(Key.LeftArrow)]
    [InlineData(Key.RightArrow)]
    public void AHeldArrowCarriesABuildingToTheEndOfTheGroundWhereItStillFits(Key key)
    {
        Take("LogBench");
        Player.Hold(key, 4);
        Player.Press(Key.KeypadEnter);
        Player.Wait(1);

        var (bench, side) = (Farms.Find("LogBench"), key == Key.LeftArrow ? -1 : 1);
        Assert.InRange(side * bench.GetLocalPosition().X + bench.Viewer.BodyWidth / 2, 2.8f, 3);
    }

    [Fact]
    public void ThePointerTakesOverWhenItMovesAndOnlyThen()
    {
        Take("LogBench");
        Player.Hold(Key.LeftArrow, 0.5f);
        var place = Farms.ToScreen(new Vector2(2, 0));
        Player.Point(place);
        Player.Click(place);
        Player.Wait(1);

        Assert.Equal(2, Farms.Find("LogBench").GetLocalPosition().X, 0.01f);
    }

    [Fact]
    public void ABuildingThatIsMovedBeginsWhereItStoodAndGoesBackWithEscape()
    {
        var windmill = Farms.Find("Windmill");
        var home = windmill.GetLocalPosition();
        foreach (var (key, hasMoved) in ((Key, bool)[])[(Key.Escape, false), (Key.Return, true)])
        {
            Do(new BM_FacilityMoveInstance(windmill));
            Player.Hold(Key.LeftArrow, 0.4f);
            Player.Press(key);
            Player.Wait(1);
            Assert.Equal((true, hasMoved), (windmill.IsInstalled, windmill.GetLocalPosition().X < home.X - 0.1f));
        }
    }

    [Fact]
    public void BesideANarrowGapABuildingSlidesIntoIt()
    {
        Assert.True(_farm.Data.MasterData.PropData.TryGetBuildingData(EBuildingType.LogBench, 1, out var bench));
        Farms.Buy(Player, "LogBench", -2);
        var first = Farms.Find("LogBench");
        var beside = Enumerable.Range(0, 100).Select(i => new Vector2(-2 + i * 0.02f, 0))
            .First(place => !_farm.Logic.IsCollidingWithOtherBuildings(bench, place));

        Assert.Equal(beside.X, _farm.Logic.SlideIntoGap(bench, beside.OffsetX(-0.05f)).X, 0.021f);
        var inFirst = first.GetLocalPosition();
        Assert.Equal(inFirst, _farm.Logic.SlideIntoGap(bench, inFirst));
    }

    [Fact]
    public void ArrowsLeaveTheButtonsOverTheFarmAndAQuestionKeepsThem()
    {
        Take("LogBench");
        Player.Press(Key.Tab);
        Assert.NotNull(Ui.Focused);
        var hand = Services.Get<ManagerCursor>().Hand;
        var start = hand.Place;

        Player.Press(Key.RightArrow);
        Assert.True(hand.Place.X > start.X);
        start = hand.Place;

        using (FrameLoop.Enter())
            _farm.UI.ShowOkMessage("Wait!").Forget("Asking");
        Player.Wait(1);
        Player.Hold(Key.RightArrow, 0.5f);
        Player.Press(Key.Return);
        Player.Wait(1);
        Assert.Equal((start, true), (hand.Place, IsWorking));
    }

    [Theory]
    [InlineData(Key.Return, true)]
    [InlineData(Key.Escape, false)]
    public void ALiftedSlimeIsLaidOnItsTwinUnlessThePlayerThinksBetterOfIt(Key key, bool areMerged)
    {
        var (carried, twin) = SpawnTwins();
        var focus = Ui.Find<FarmFocus>()!;
        focus.Choose(carried);
        Player.Press(Key.Space);
        Assert.Same(carried, Services.Get<ManagerCursor>().CursorInteraction.Target);

        var patience = 300;
        for (; patience > 0 && carried.GetLocalPosition().X < twin.GetLocalPosition().X; patience--)
            Player.Hold(Key.RightArrow, 0.02f);
        for (; patience > 0 && carried.GetLocalPosition().Y < twin.GetLocalPosition().Y - 0.05f; patience--)
            Player.Hold(Key.UpArrow, 0.02f);
        for (; patience > 0 && carried.GetLocalPosition().Y > twin.GetLocalPosition().Y + 0.05f; patience--)
            Player.Hold(Key.DownArrow, 0.02f);
        Player.Press(key);
        Player.Wait(1);

        Assert.Equal((areMerged, areMerged, false), (!carried.IsValid, !twin.IsValid, IsWorking));
        Assert.True(_farm.Presenter.FSM.Is<GameStagePresenterFSM_100_Play>());
        Assert.True(areMerged || carried.Hold == EHold.None);
    }

    [Theory]
    [InlineData(Key.Escape)]
    [InlineData(Key.Mouse1)]
    public void WhoThinksBetterOfItOverTheTwinKeepsBothThoughHisButtonIsStillDown(Key key)
    {
        var (carried, twin) = SpawnTwins();
        Player.Point(RestlessHand.PointAt(carried));
        Input.FeedButton(PointerButton.Left, true);
        Player.Wait(0.1f);
        Player.Point(RestlessHand.PointAt(twin));
        Player.Wait(0.5f);
        Assert.Same(carried, Services.Get<ManagerCursor>().CursorInteraction.Target);

        Press(key);
        Player.Wait(0.1f);
        Assert.False(IsWorking);
        Input.FeedButton(PointerButton.Left, false);
        Player.Wait(1);

        Assert.Equal((true, true, EHold.None), (carried.IsValid, twin.IsValid, carried.Hold));
        Assert.False(Services.Get<ManagerUI>().IsShow(EUIPanel.StageActorSlimeViewer));
    }

    [Fact]
    public void DecorationsAreChosenCarriedAndTurnedByKeys()
    {
        var (left, right) = (Plant(-1), Plant(1));
        Do(new BM_DecoEditModeChange(BM_DecoEditModeChange.EDecoEditMode.Move));
        Player.Press(Key.LeftArrow);
        Player.Press(Key.Return);
        Player.Hold(Key.LeftArrow, 0.6f);
        Player.Press(Key.Space);
        Player.Press(Key.Return);
        Player.Wait(1);

        Assert.True(left.GetLocalPosition().X < -1.2f);
        Assert.Equal((1, true, false), (right.GetLocalPosition().X, left.Viewer.Renderer.FlipX, right.Viewer.Renderer.FlipX));
        Assert.Same(left, (Ui.Focused as FarmFocus)?.Thing); // the next one begins here

        Player.Press(Key.Escape);
        Player.Wait(1);
        Assert.False(IsWorking);
    }

    public void Dispose() => _game.Dispose();

    void Press(Key key)
    {
        if (key == Key.Mouse1)
            Player.Click(Input.Pointer, PointerButton.Right);
        else
            Player.Press(key);
    }

    (StageActor_Slime, StageActor_Slime) SpawnTwins()
    {
        var kind = _farm.Data.MasterData.ActorData.SlimeDataList.First(
            static data => data is { ShouldPersist: true, StarGrade: 1, EvolveData: null });
        return (Spawn(kind, -1), Spawn(kind, 1));
    }

    StageActor_Slime Spawn(SlimeData kind, float x)
    {
        var task = Start(() => _farm.Logic.TrySpawnSlime(kind, ERarity.Common, new Vector2(x, 0), Vector2.One, isIntroduced: false));
        Player.WaitUntil(() => task.IsCompleted);
        var slime = task.Result!;
        slime.BehaviorAI.SetPlans([]);
        Player.Wait(2);
        slime.CommandRunner.Clear();
        return slime;
    }

    StagePropDecoration Plant(float x)
    {
        var tulips = _farm.Data.MasterData.Database.GetDataList<DecorationData>().First(static data => data.title == "Tulips");
        var task = Start(() => _farm.Presenter.Creator.Create(tulips, 1, new Vector2(x, 0)).WaitForFirst<StagePropDecoration>(default));
        Player.WaitUntil(() => task.IsCompleted);
        return task.Result!;
    }

    static T Start<T>(Func<T> start)
    {
        using var loop = FrameLoop.Enter();
        return start();
    }

    void Take(string kind)
    {
        using (FrameLoop.Enter())
            Farms.Choose(kind);
        Player.Wait(0.5f);
    }

    void Do(IMethod command)
    {
        using (FrameLoop.Enter())
            command.Invoke();
        Player.Wait(0.5f);
    }
}
