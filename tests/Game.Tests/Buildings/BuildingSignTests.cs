using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests.Buildings;

/// <summary>When the signs over buildings come and go.</summary>
[Collection("Loop")]
public sealed class BuildingSignTests : IDisposable
{
    readonly WholeGame _game = new();

    Player Player => _game.Player;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void AFullGreenhouseCallsUntilThePlayerLooksIn()
    {
        FullFarm.Begin(Player, slimes: 1);
        var (stage, house) = (Farms.Current, Farms.Find("GreenHouse"));
        var controller = stage.Data.Contents.Context.GreenHouseController;
        var sign = SignOf(house);
        using var loop = FrameLoop.Enter();
        controller.SetCropFoodData(house.InstanceID, stage.Data.MasterData.CropData.DataList[0]);
        for (var i = 0; i < 1000 && !controller.IsFull(house.InstanceID); i++)
            controller.OnTickSec_ForSlowUpdate(1e6f);
        Assert.NotNull(sign.Sprite);

        WorldMessageBroker.Publish(new StagePropMouseUp(house));
        Assert.Null(sign.Sprite);
    }

    [Theory]
    [InlineData(1000, true)]
    [InlineData(0, false)]
    public void AFieldThanksForItsWaterWhenTheCanHasGone(int gems, bool isThankful)
    {
        FullFarm.Begin(Player, slimes: 1);
        Farms.Plant("Carrot");
        Player.Wait(1);
        var field = Farms.Find("FarmField");
        Farms.Current.Data.Player.Context.Inventory.SetItemCount(EItemType.Gem, gems);

        using (FrameLoop.Enter())
            field.Get<StagePropBuilding_FarmField>()!.Touch();
        Player.Wait(0.8f);
        Assert.Null(SignOf(field).Sprite);

        Player.Wait(1);
        Assert.Equal(isThankful, SignOf(field).Sprite != null);
    }

    [Fact]
    public void ThePriceOfANewBuildingIsReadBeforeItsSignComes()
    {
        _game.BeginFarm();
        Farms.AddGems(100_000);
        Farms.Choose("Garden");
        Player.Click(Farms.ToScreen(new Vector2(-2.2f, 0)));
        Assert.True(Player.WaitUntil(static () => Farms.Current.Data.Props.HasBuilding(EBuildingType.Garden)));

        Player.Wait(0.8f);
        Assert.Equal(0, SignOf(Farms.Find("Garden")).Alpha);

        Player.Wait(1);
        Assert.Equal(1, SignOf(Farms.Find("Garden")).Alpha);
    }

    static SpriteRenderer SignOf(StagePropBuilding building) =>
        building.Object.GetInChildren<UIWorldFeelIcon>()!.Object.GetInChildren<SpriteRenderer>()!;
}
