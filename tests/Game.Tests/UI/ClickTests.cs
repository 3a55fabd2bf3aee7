using SlimeFarm.Playtest;
using static SlimeFarm.BM_DecoEditModeChange;

namespace SlimeFarm.Game.Tests.UI;

/// <summary>Who hears a click or a key when several could: a real hand on the whole game.</summary>
[Collection("Loop")]
public sealed class ClickTests : IDisposable
{
    readonly WholeGame _game = new();

    static ManagerUI Panels => Services.Get<ManagerUI>();

    static GameStage Farm => Farms.Current;

    Player Hand => _game.Player;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ARightClickOpensTheSlimesWindowUnlessItCallsSomethingOff()
    {
        FullFarm.Begin(Hand, slimes: 2);
        var slime = Farm.Data.Actors.Slimes[0];
        slime.BehaviorAI.SetPlans([]);
        slime.CommandRunner.Clear();
        new BM_FacilityMoveInstance(Farms.Find("LogBench")).Invoke();
        Hand.Wait(0.3f);
        foreach (var isShown in (bool[])[false, true])
        {
            Hand.Point(RestlessHand.PointAt(slime));
            Input.FeedButton(PointerButton.Right, true);
            Hand.Step();
            slime.SetLocalPosition(slime.GetLocalPosition().OffsetX(slime.GetLocalPosition().X > 0 ? -1 : 1)); // it hops on meanwhile
            Input.FeedButton(PointerButton.Right, false);
            Hand.Wait(0.5f);
            Assert.Equal((isShown, false), (Panels.IsShow(EUIPanel.StageActorSlimeViewer), Services.Get<ManagerCursor>().IsWorking));
        }
    }

    [Fact]
    public void ABuildingThatLayInTheStoreWhileTheFarmStoodStillHearsClicksAgain()
    {
        FullFarm.Begin(Hand, slimes: 2);
        var (windmill, place) = (Farms.Find("Windmill"), Places.Find("Windmill"));
        windmill.SetInstall(false);
        Farm.Presenter.StopTimer();
        Farm.Presenter.ResumeTimer();
        windmill.SetInstall(true);
        Hand.Wait(0.5f);

        Hand.Click(place);
        Hand.Wait(0.5f);

        Assert.True(Panels.IsShow(EUIPanel.BuildingWindmill));
    }

    [Fact]
    public void TheSignOverABuildingIsAPartOfIt()
    {
        FullFarm.Begin(Hand, slimes: 2);
        var sign = Farms.Find("CropsStand").Get<StagePropBuilding_CropsStand>()!.FeelIcon;
        sign.ShowBang(0);
        Hand.Wait(2);
        var picture = sign.Object.GetInChildren<SpriteRenderer>()!.Bounds;

        Hand.Click(Farm.Data.Actors.Slimes[0].MainCamera.WorldToScreen(picture.Center));
        Hand.Wait(0.5f);

        Assert.True(Panels.IsShow(EUIPanel.BuildingCropsStand));
    }

    [Fact]
    public void EscapeAnswersTheQuestionAndArrangingGoesOn()
    {
        FullFarm.Begin(Hand, slimes: 2);
        new BM_DecoEditModeChange(EDecoEditMode.Move).Invoke();
        Hand.Wait(0.6f);
        new BM_DecoPropDeleteAll().Invoke();
        Hand.Wait(0.6f);
        Assert.True(Panels.IsAsking);

        Hand.Press(Key.Escape);
        Hand.Wait(0.6f);
        Assert.Equal((false, EDecoEditMode.Move), (Panels.IsAsking, Farm.Logic.DecoEditMode));

        Hand.Press(Key.Escape);
        Hand.Wait(0.6f);
        Assert.Equal(EDecoEditMode.None, Farm.Logic.DecoEditMode);
    }

    [Fact]
    public void WhoTakesUpSomethingElsePutsTheFirstThingBack()
    {
        FullFarm.Begin(Hand, slimes: 2);
        var (bench, count) = (Farms.Find("LogBench"), Farm.View.GOObjectContainer.Children.Count);
        new BM_FacilityMoveInstance(bench).Invoke();
        Hand.Wait(0.3f);
        new BM_FacilityMoveInstance(bench).Invoke();
        Hand.Wait(0.3f);
        UIMessageBroker.Publish(new UIMsgGameCameraStateChanged());
        Hand.Wait(0.5f);

        Assert.Equal((true, count), (bench.IsInstalled, Farm.View.GOObjectContainer.Children.Count));
    }

    [Fact]
    public void AClickGoesThroughTheSlimeThatHangsFromThePointer()
    {
        _game.BeginFarm();
        Hand.Wait(3);
        Farms.AddGems(1000);
        Hand.Point(Farms.ToScreen(Vector2.Zero));
        new BM_SlimeBuy(Farm.Data.Actors.Slimes[0].SlimeData).Invoke();
        for (var i = 0; i < 4; i++)
            Hand.Click(Farms.ToScreen(new Vector2(0, 0.1f * i)));
        Hand.Press(Key.Escape);
    }

    [Fact]
    public void StrayClicksOnTheLandSignBuyNothing()
    {
        _game.BeginFarm();
        Hand.Wait(3);
        Farms.AddGems(100_000);
        var size = Farm.Data.Contents.Context.StageGroundSize;
        var sign = Places.Find("Fence");

        for (var i = 0; i < 6; i++)
        {
            Hand.Click(sign);
            Hand.Wait(0.1f);
        }
        Hand.Wait(1);
        Assert.Equal(size, Farm.Data.Contents.Context.StageGroundSize);

        Hand.Click(sign); // by now the price has been read
        Hand.Wait(0.1f);
        Assert.Equal(size + 2, Farm.Data.Contents.Context.StageGroundSize);
    }

    [Fact]
    public void QuestionsThatStillWaitWhenTheFarmIsLeftAreNeverAsked()
    {
        _game.BeginFarm();
        var answers = new[] { Farm.UI.ShowOkCancelMessage("one"), Farm.UI.ShowOkCancelMessage("two") };
        Hand.Wait(0.5f);

        Farms.Leave(Hand);
        Hand.Wait(1);

        Assert.False(Panels.IsAsking);
        Assert.All(answers, static answer => Assert.False(answer.Result));
    }
}
