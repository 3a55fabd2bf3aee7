using SlimeFarm.Game.Tests.Rules;

namespace SlimeFarm.Game.Tests.UI;

/// <summary>What buildings offer to the player's pointer.</summary>
[Collection("Loop")]
public sealed class BuildingMenuTests
{
    readonly PlayedFarm _farm = new();

    [Fact]
    public void ABuildingThatIsHeldCanBeStoredAndLettingGoIsNoClick()
    {
        using var loop = FrameLoop.Enter();
        var windmill = _farm.Find(EBuildingType.Windmill);
        var clicks = 0;
        using var listening = WorldMessageBroker.Receive<StagePropMouseUp>().Subscribe(_ => clicks++);

        Hold(windmill);
        Assert.NotNull(Ui.Find("FarmHouse.Move"));
        Assert.Equal(0, clicks);

        (Ui.Find("FarmHouse.Store") as Pressable)!.Click();
        Assert.False(windmill.IsInstalled);
        Assert.Null(Ui.Find("FarmHouse.Store"));
    }

    [Fact]
    public void ASlowClickIsAClickAndShowsNoMenu()
    {
        using var loop = FrameLoop.Enter();
        var clicks = 0;
        using var listening = WorldMessageBroker.Receive<StagePropMouseUp>().Subscribe(_ => clicks++);

        Hold(_farm.Find(EBuildingType.Windmill), seconds: 0.3f);
        PlayedFarm.Pass(0.5f);

        Assert.Equal(1, clicks);
        Assert.Null(Ui.Find("FarmHouse.Move"));
    }

    [Fact]
    public void TheFarmHouseStaysOnTheFarm()
    {
        using var loop = FrameLoop.Enter();
        Hold(_farm.Find(EBuildingType.FarmHouse));
        Assert.NotNull(Ui.Find("FarmHouse.Move"));
        Assert.Null(Ui.Find("FarmHouse.Store"));
    }

    [Fact]
    public void TheButtonsWaitForThePlayerAndGoWithTheirFarm()
    {
        using var loop = FrameLoop.Enter();
        PlayedFarm.PutCardAway();
        Hold(_farm.Find(EBuildingType.Windmill));
        PlayedFarm.Pass(2);
        Assert.NotNull(Ui.Find("FarmHouse.Move"));

        _farm.Stage.DestroyStage();
        Assert.Null(Ui.Find("FarmHouse.Move"));
    }

    /// <summary>The long press comes after 0.2 s.</summary>
    static void Hold(StagePropBuilding building, float seconds = 0.5f)
    {
        building.OnMouseEnter();
        building.OnMouseLeftDown();
        Input.FeedButton(PointerButton.Left, true);
        PlayedFarm.Pass(0.05f);
        building.OnMouseLongPress();
        PlayedFarm.Pass(seconds - 0.2f);
        building.OnMouseLeftUp();
        Input.FeedButton(PointerButton.Left, false);
    }
}
