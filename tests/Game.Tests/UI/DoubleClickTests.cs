using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests.UI;

/// <summary>Who clicks twice means one thing: what was there at the first click.</summary>
[Collection("Loop")]
public sealed class DoubleClickTests : IDisposable
{
    readonly WholeGame _game = new();

    static GameStage Farm => Farms.Current;

    static Data_BuildingRestaurant Kitchen =>
        Farm.Data.Contents.Context.RestaurantController.GetOrAddInstanceData(Farms.Find("Restaurant").InstanceID)!;

    Player Hand => _game.Player;

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("Windmill", EUIPanel.BuildingWindmill)]
    [InlineData("Hud.Feed", EUIPanel.MobileMainSlimeFeed)]
    public void APageOpensAndStaysOpen(string place, EUIPanel page)
    {
        FullFarm.Begin(Hand, slimes: 2);
        ClickTwice(Places.Find(place));

        Assert.True(Services.Get<ManagerUI>().IsShow(page));
    }

    [Fact]
    public void OnlyTheResearchIsBoughtWhosePriceWasSeen()
    {
        FullFarm.Begin(Hand, slimes: 2);
        var research = Farm.Data.Contents.Context.SlimeLaboratoryController.GetOrAddInstanceData(Farms.Find("SlimeLaboratory").InstanceID)!
            .GetOrAddLaboratoryItem(ESlimeLabEffectType.Economy_SlimeSellPrice);
        var (purse, price) = (Farm.Data.Player.Context.Inventory, research.PriceForLevelup);
        Farm.UI.ShowSlimeLaboratory(Farms.Find("SlimeLaboratory"));
        Hand.Wait(0.5f);
        purse.SetItemCount(EItemType.Gem, 10 * price);

        ClickTwice(Places.Reveal(Hand, $"Research{research.EffectType}"));

        Assert.Equal(9 * price, purse.GetItemCount(EItemType.Gem));
    }

    [Fact]
    public void OneCartloadOfFoodIsBought()
    {
        Farms.Begin(Hand);
        Farms.AddGems(100_000);
        Places.Press(Hand, "Hud.Shop", "Shop.Offers");

        ClickTwice(Places.Find("BuyCartloadOfFood"));

        Assert.Equal(30, Farms.Find("Restaurant").Inventory.GetItemCount(EItemType.Food_PumpkinPie));
    }

    [Fact]
    public void ADishIsOrderedOnceAndOneOrderIsCancelled()
    {
        FullFarm.Begin(Hand, slimes: 2);
        var dish = Farm.Data.MasterData.FoodData.GetFood(EItemType.Food_Baguette)!;
        Farm.UI.ShowRestaurant(Farms.Find("Restaurant"));
        Hand.Wait(0.5f);

        ClickTwice(Places.Reveal(Hand, $"Cook{dish.name}"));
        Assert.Single(Kitchen.CookingSlotsList);
        ClickTwice(Places.Find($"Cook{dish.name}"));
        ClickTwice(Places.Find($"Cook{dish.name}"));
        Assert.Equal(3, Kitchen.CookingSlotsList.Count);

        ClickTwice(Places.Reveal(Hand, $"Cancel{dish.name}"));
        Assert.Equal(2, Kitchen.CookingSlotsList.Count);
    }

    [Fact]
    public void OnePackIsUnsubscribed()
    {
        FullFarm.Begin(Hand, slimes: 2);
        var packs = Services.Get<PackLibrary>();
        Circumstances.SharePacks();
        Farm.UI.Show(EUIPanel.BuildingDecoration, Farms.Find("Decorations"));
        Hand.Wait(0.5f);
        Places.Press(Hand, "Decorations.Packs");

        ClickTwice(Places.Find("PackUnsubscribe"));

        Assert.Equal(3, packs.List(packs.IsSubscribed).Count());
    }

    [Fact]
    public void OnePictureIsDropped()
    {
        FullFarm.Begin(Hand, slimes: 2);
        var editor = (UICommonShareDecorationItem)((UIPanelUploaderView)Farm.UI.Show(
            EUIPanel.DecoItemUploader, new UICommonSteamShareParams())!.View).Editor;
        Hand.Wait(0.5f);
        Doodles.Pick(Hand, "flag1", "flag2", "flag3");
        Places.Press(Hand, "PackChoosePictures");

        ClickTwice(Places.Find("PackDeleteFrame"));

        Assert.Equal(2, editor.Images.Count);
    }

    [Fact]
    public void AGuestComesOutAndNothingOpensBehindHim()
    {
        FullFarm.Begin(Hand, slimes: 2);
        Circumstances.CatchSlime();
        Hand.Wait(2);
        var trap = Farms.Find("SlimeTrap").Get<StagePropBuilding_SlimeTrap>()!;
        Assert.Equal(Data_BuildingSlimeTrap.ETrapState.Captured, trap.InstanceData!.State);
        ClickTwice(Places.Find("SlimeTrap"));
        Assert.Equal((true, null), (trap.IsReadyForBait, Ui.Find("Trap.NoBait")));

        var machine = Farms.Find("SlimeMerge").Get<StagePropBuilding_SlimeMerge>()!.InstanceData!;
        (machine.State, machine.ResultSlimeGuid) =
            (Data_BuildingSlimeMerge.ESlimeMergeState.MergeCompleted, Farm.Data.Actors.Slimes[0].SlimeData.guid);
        ClickTwice(Places.Find("SlimeMerge"));
        Assert.Equal(
            (Data_BuildingSlimeMerge.ESlimeMergeState.None, false),
            (machine.State, Services.Get<ManagerUI>().IsShow(EUIPanel.StageActorSlimeMerge)));
    }

    [Fact]
    public void WhoGoesOnPattingTakesNoGiftUnseen()
    {
        _game.BeginFarm();
        var gift = Farm.Data.Contents.Context.DailyGiftController.GetOrAddInstanceData(3)!;
        Show();
        Hand.Wait(1);
        var place = Places.Find("Gift0");
        Services.Get<ManagerUI>().HideUI(EUIPanel.MobileDailyGift);
        Hand.Wait(1);

        Show();
        for (var i = 0; i < 4; i++)
        {
            Hand.Wait(0.5f);
            Hand.Click(place);
        }
        Assert.False(gift.IsClaimed);
        Hand.Wait(1);
        Hand.Click(place);
        Assert.True(gift.IsClaimed);

        void Show() => Farm.UI.Show(EUIPanel.MobileDailyGift, new UIPanelMobileDailyGiftParams(gift));
    }

    [Fact]
    public void WhoGoesOnPattingByKeysGivesNoGiftUpUnseen()
    {
        _game.BeginFarm();
        var gift = Farm.Data.Contents.Context.DailyGiftController.GetOrAddInstanceData(3)!;
        Hand.Press(Key.RightArrow);
        Farm.UI.Show(EUIPanel.MobileDailyGift, new UIPanelMobileDailyGiftParams(gift));
        Hand.Wait(0.5f);
        Hand.Press(Key.Return);
        Hand.Wait(2);
        Assert.Equal("Gift0", Ui.Focused?.Name);
    }

    void ClickTwice(Vector2 point)
    {
        Hand.Click(point);
        Hand.Wait(0.1f);
        Hand.Click(point);
        Hand.Wait(0.5f);
    }
}
