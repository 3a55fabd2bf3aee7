using SlimeFarm.Game.Tests.Rules;

namespace SlimeFarm.Game.Tests.UI;

/// <summary>Food that the player puts down with the pointer.</summary>
[Collection("Loop")]
public sealed class ServingTests
{
    readonly PlayedFarm _farm = new();

    [Fact]
    public void EachClickServesOneMoreUntilTheGemsAreGoneOrThePlayerHasHadEnough()
    {
        Order(() => UIMessageBroker.Publish(
            new BM_UICommonShopFoodContainer(BM_UICommonShopFoodContainer.ECommand.PurchaseFood, PlayedFarm.Carrot)));
        Click(1);
        Click(2);
        Click(3);
        Assert.Equal((2, 20), (CountFood(), Gems));

        PlayedFarm.Press(Key.Escape);
        Assert.False(_farm.Stage.Managers.Cursor.IsWorking);
        _farm.Player.Inventory.AddItem(EItemType.Gem, 100);
        Click(0);
        Assert.Equal((2, 120), (CountFood(), Gems));
    }

    [Fact]
    public void FoodFromAStoreCostsNothingAndEndsWithTheStore()
    {
        var store = new GameItemInventory();
        store.AddItem(PlayedFarm.Carrot.ItemType, 1);
        Order(new BM_TakeFoodOut(store, PlayedFarm.Carrot).Invoke);
        Click(1);
        Click(2);
        Assert.Equal((1, 100), (CountFood(), Gems));
        Assert.False(_farm.Stage.Managers.Cursor.IsWorking);
    }

    [Theory]
    [InlineData(EUIPanel.BuildingWindmill)]
    [InlineData(EUIPanel.MobileMainSlimeFeed)]
    public void WhoHasServedEnoughIsBackOnTheFarm(EUIPanel page)
    {
        var store = _farm.Find(EBuildingType.Windmill);
        store.Inventory.AddItem(PlayedFarm.Carrot.ItemType, 5);
        Order(() => _farm.Stage.UI.Show(page, store));
        Order(new BM_TakeFoodOut(store.Inventory, PlayedFarm.Carrot).Invoke);
        Order(((Pressable)Ui.Find("BackToFarm")!).Click);
        Assert.False(_farm.Stage.Managers.UI.IsShow(page) || _farm.Stage.Managers.Cursor.IsWorking);
    }

    [Fact]
    public void TheLastPieceIsSeenInsteadOfThePageThatItCameFrom()
    {
        var store = _farm.Find(EBuildingType.Windmill).Inventory;
        store.AddItem(PlayedFarm.Carrot.ItemType, 1);
        Order(() => _farm.Stage.UI.Show(EUIPanel.MobileMainSlimeFeed));
        Order(new BM_TakeFoodOut(store, PlayedFarm.Carrot).Invoke);
        Click(1);
        Assert.False(_farm.Stage.Managers.UI.IsShow(EUIPanel.MobileMainSlimeFeed));
    }

    [Fact]
    public void ArrowsCarryFoodOntoTheLawn()
    {
        var store = new GameItemInventory();
        store.AddItem(PlayedFarm.Carrot.ItemType, 1);
        Order(new BM_TakeFoodOut(store, PlayedFarm.Carrot).Invoke);
        Input.FeedKey(Key.DownArrow, true);
        PlayedFarm.Pass(1);
        Input.FeedKey(Key.DownArrow, false);
        PlayedFarm.Press(Key.Return);
        PlayedFarm.Pass(1);
        Assert.InRange(_farm.Stage.Data.Props.GetPropsOfType<StagePropFood>().Single().GetLocalPosition().Y, -0.85f, -0.2f);
    }

    int Gems => _farm.Player.Inventory.GetItemCount(EItemType.Gem);

    int CountFood() => _farm.Stage.Data.Props.GetPropsOfType<StagePropFood>().Count();

    static void Order(Action command)
    {
        using (FrameLoop.Enter())
            command();
        PlayedFarm.Pass(0.5f);
    }

    void Click(float x)
    {
        Input.FeedPointer(
            _farm.Stage.Managers.Camera.MainCamera.WorldToScreen(_farm.Stage.View.GOObjectContainer.Transform.ToWorld(new Vector2(x, 0))));
        Input.FeedButton(PointerButton.Left, true);
        PlayedFarm.Pass(0.05f);
        Input.FeedButton(PointerButton.Left, false);
        PlayedFarm.Pass(0.3f);
    }
}
