using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests.Buildings;

[Collection("Loop")]
public sealed class GreenHouseSignTests
{
    [Fact]
    public void AFullHouseCallsUntilThereIsRoomAgain()
    {
        using var game = new WholeGame();
        FullFarm.Begin(game.Player, slimes: 1);
        var (stage, house) = (Farms.Current, Farms.Find("GreenHouse"));
        var controller = stage.Data.Contents.Context.GreenHouseController;
        var sign = house.Get<StagePropBuilding_GreenHouse>()!.FeelIcon.Object.GetInChildren<SpriteRenderer>()!;
        using var loop = FrameLoop.Enter();
        controller.SetCropFoodData(house.InstanceID, stage.Data.MasterData.CropData.DataList[0]);
        for (var i = 0; i < 1000 && !controller.IsFull(house.InstanceID); i++)
            controller.OnTickSec_ForSlowUpdate(1e6f);

        WorldMessageBroker.Publish(new StagePropMouseUp(house));
        Assert.NotNull(sign.Sprite);

        house.Inventory.Clear();
        controller.OnTickSec_ForSlowUpdate(1);
        Assert.Null(sign.Sprite);
    }
}
