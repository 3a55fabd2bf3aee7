using SlimeFarm.Game.Tests.Rules;

namespace SlimeFarm.Game.Tests.UI;

/// <summary>What buildings offer to the player's pointer.</summary>
[Collection("Loop")]
public sealed class BuildingMenuTests
{
    readonly PlayedFarm _farm = new();

    [Fact]
    public void A_building_that_is_held_can_be_stored_and_letting_go_is_no_click()
    {
        using var loop = FrameLoop.Enter();
        var windmill = Find(EBuildingType.Windmill);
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
    public void A_slow_click_is_a_click_and_shows_no_menu()
    {
        using var loop = FrameLoop.Enter();
        var clicks = 0;
        using var listening = WorldMessageBroker.Receive<StagePropMouseUp>().Subscribe(_ => clicks++);

        Hold(Find(EBuildingType.Windmill), seconds: 0.3f);
        PlayedFarm.Pass(0.5f);

        Assert.Equal(1, clicks);
        Assert.Null(Ui.Find("FarmHouse.Move"));
    }

    [Fact]
    public void The_farm_house_stays_on_the_farm()
    {
        using var loop = FrameLoop.Enter();
        Hold(Find(EBuildingType.FarmHouse));
        Assert.NotNull(Ui.Find("FarmHouse.Move"));
        Assert.Null(Ui.Find("FarmHouse.Store"));
    }

    [Fact]
    public void The_buttons_wait_for_the_player_and_go_with_their_farm()
    {
        using var loop = FrameLoop.Enter();
        PlayedFarm.PutCardAway();
        Hold(Find(EBuildingType.Windmill));
        PlayedFarm.Pass(2);
        Assert.NotNull(Ui.Find("FarmHouse.Move"));

        _farm.Stage.DestroyStage();
        Assert.Null(Ui.Find("FarmHouse.Move"));
    }

    StagePropBuilding Find(EBuildingType kind) =>
        _farm.Stage.Data.Props.TryGetFirst(kind, out var building) ? building : throw new InvalidOperationException();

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
