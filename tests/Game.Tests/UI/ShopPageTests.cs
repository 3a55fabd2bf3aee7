using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests.UI;

/// <summary>The shop page, the gem shop behind it, and the pages that serve food.</summary>
[Collection("Loop")]
public sealed class ShopPageTests : IDisposable
{
    readonly WholeGame _game = new();
    readonly GameStage _farm;

    public ShopPageTests() => _farm = _game.BeginFarm();

    GameItemInventory Purse => _farm.Data.Player.Context.Inventory;

    int Gems => Purse.GetItemCount(EItemType.Gem);

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("Happy", "RobotCleaner")]
    [InlineData("RobotCleaner", "Happy")]
    public void AHelperIsHiredForHisPriceAndNotOfferedWhileHeIsHere(string hired, string other)
    {
        var price = _farm.Data.MasterData.Database.GetDataList<GemShopItemData>().Single(offer => offer.name == "Summon" + hired).GemPrice;
        Purse.SetItemCount(EItemType.Gem, price - 1);
        Click("Hud.Shop", "Shop.Offers", "HireSummon" + hired);
        Assert.Empty(_farm.Data.Actors.GetActorsOfType<StageActor_Helper>());

        Farms.AddGems(1);
        Click("HireSummon" + hired);
        Assert.Equal((0, hired), (Gems, _farm.Data.Actors.GetActorsOfType<StageActor_Helper>().Single().Data.title));
        Assert.Null(Ui.Find("Shop.Offers"));

        Click("Hud.Shop");
        Assert.Null(Ui.Find("HireSummon" + hired));
        Assert.NotNull(Ui.Find("HireSummon" + other));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void HiredDaysAreKeptOnceByASaveWhileTheHelperIsOnHisWay(int frames)
    {
        using var loop = FrameLoop.Enter();
        var happy = _farm.Data.MasterData.ActorData.NpcDataList.Single(static npc => npc.title == "Happy");
        _farm.Logic.ProcessShopSpecialAbilityItemPurchase(new GemShopItemData { GemPrice = 1, SummonNpcRewards = { [happy] = 2 } });
        for (var i = 0; i < frames; i++)
            _game.Player.Step();
        Farms.ComeBack(_game.Player);
        var farm = Farms.Current.Data;
        var days = farm.Actors.GetActorsOfType<StageActor_Helper>().Single().RemainLifeTime / farm.Player.Context.InGameTime.DayTimeSeconds;
        Assert.InRange(days, 1.9f, 2.1f);
    }

    [Fact]
    public void ALockedKindLeadsToTheBuildingThatItWaitsFor()
    {
        _farm.Managers.ContentLockManager.GetConfig("ui.faciliy.buy.greenhouse")!.UnlockCondition =
            new BuildingLevelUnlockCondition { RequiredBuildingType = EBuildingType.LogBench, RequiredLevel = 1 };
        Click("Hud.Shop");
        var list = Shown<UIShopBuildingItem>().First().FindParent<ScrollArea>()!;
        Click("ui.faciliy.buy.greenhouse.needs");
        Assert.InRange(list.Shift.Y, 126, 160); // the bench is the second row
    }

    [Fact]
    public void TheShopOpensAtItsTopAndShowsLastWhatIsSoldOut()
    {
        Farms.AddGems(1000);
        Farms.Buy(_game.Player, "Library", -2.3f);
        Click("Hud.Shop");
        var list = Shown<UIShopBuildingItem>().First().FindParent<ScrollArea>()!;
        list.MoveTo(new Vector2(0, 9999));
        _game.Player.Wait(0.1f);
        var canBeBought = Shown<UIShopBuildingItem>().OrderBy(static row => row.ScreenBounds.Top)
            .Select(static row => Ui.Find(row.ItemData!.tutorialuiid) != null).ToArray();
        Assert.Equal((true, false), (canBeBought[0], canBeBought[^1]));
        Assert.Equal(canBeBought.OrderDescending(), canBeBought);

        Click("Close", "Hud.Shop");
        Assert.Equal(0, list.Shift.Y);
    }

    [Fact]
    public void ANewBuildingIsSeenInsteadOfItsShop()
    {
        Farms.AddGems(1000);
        Click("Hud.Shop", "ui.faciliy.buy.button.library");
        Farms.PutDown(_game.Player, -2.3f);
        Assert.True(_farm.Data.Props.HasBuilding(EBuildingType.Library));
        Assert.False(_farm.Managers.UI.IsShow(EUIPanel.MobileMainShop));
    }

    [Fact]
    public void WhoLacksGemsHearsHowManyAndTakesNothingInHand()
    {
        Purse.SetItemCount(EItemType.Gem, 100);
        Click("Hud.Shop", "ui.faciliy.buy.button.library");
        Assert.Contains(Shown<Text>(Ui.Overlay), static text => text.Value.StartsWith("We need 50 more gems."));
        Assert.False(_farm.Managers.Cursor.IsWorking);
    }

    [Fact]
    public void TheHandKeepsADecorationWhileThereAreGemsForOneMore()
    {
        var tulips = _farm.Data.MasterData.Database.GetDataList<DecorationData>().Single(static data => data.title == "Tulips");
        var price = tulips.GetPricePurhcaseByGem();
        Purse.SetItemCount(EItemType.Gem, 3 * price - 1);
        new BM_DecoPropBuy(tulips).Invoke();
        Put(-2);
        Put(-2); // the second half of a double click
        Assert.Equal((2 * price - 1, true), (Gems, _farm.Managers.Cursor.IsWorking));
        Put(2);
        Assert.Equal((price - 1, false), (Gems, _farm.Managers.Cursor.IsWorking));

        void Put(float x)
        {
            _game.Player.Click(Farms.ToScreen(new Vector2(x, 0)));
            _game.Player.Wait(0.2f);
        }
    }

    [Fact]
    public void FoodOfAnOfferIsPaidOnlyWhenItsStoreStandsAndAddsUp()
    {
        using var loop = FrameLoop.Enter();
        var (carrot, bread) = (Food(EItemType.Food_Carrot), Food(EItemType.Food_Baguette));
        var twin = new FoodData { ItemType = carrot.ItemType, StoreBuildingType = EBuildingType.Windmill };
        var offer = new GemShopItemData
        {
            GemPrice = 30, RewardItems =
            { [EItemType.Gem] = 5 }, FoodRewards = { [carrot] = 25, [twin] = 2 }
        };
        var windmill = Farms.Find("Windmill").Inventory;
        var carrots = windmill.GetItemCount(carrot.ItemType);
        Purse.SetItemCount(EItemType.Gem, 100);
        _farm.Logic.ProcessShopSpecialAbilityItemPurchase(offer);
        Assert.Equal((75, carrots + 27), (Gems, windmill.GetItemCount(carrot.ItemType)));

        Farms.Find("Restaurant").Despawn();
        _game.Player.Wait(0.1f);
        offer.FoodRewards[bread] = 1;
        _farm.Logic.ProcessShopSpecialAbilityItemPurchase(offer);
        Assert.Equal((75, carrots + 27), (Gems, windmill.GetItemCount(carrot.ItemType)));
    }

    [Fact]
    public void TheMarketStripSellsTheRealStandsGoodsTwoByTwo()
    {
        Click("Hud.Shop", "Shop.Offers");
        Assert.Empty(Shown<UICropsStandItem>());
        Assert.Empty(_farm.Data.Contents.Context.MarketBuildingController.DataInstanceDic);
        Click("Close");

        Farms.AddGems(100000);
        Farms.Buy(_game.Player, "CropsStand", -2.3f);
        var goods = _farm.Data.Contents.Context.MarketBuildingController.DataInstanceDic.Values.Single().SellingGoodsList;
        goods.Add(new CropsStandGoods { MarketGoodsDataGuid = goods[0].MarketGoodsDataGuid, Amount = 1, FarmLevel = 1 });
        Click("Hud.Shop", "Buy" + goods[0].Data!.name);
        Assert.Equal(goods.Take(2), Shown<UICropsStandItem>().Select(static row => row.ItemData));
        Click("Buy" + goods[1].Data!.name);
        Assert.Equal(goods.Skip(2).Take(2), Shown<UICropsStandItem>().Select(static row => row.ItemData));

        Click("Close");
        Farms.Store("CropsStand");
        Click("Hud.Shop");
        Assert.Empty(Shown<UICropsStandItem>());
    }

    [Fact]
    public void TheFeedingPageSellsCropsAndDishesApartAndHidesAShopWithoutGoods()
    {
        Click("Hud.Feed");
        Assert.NotNull(Ui.Find("BuyFoodCarrot")!.FindParent<UICommonShopFoodCropContainer>());
        Assert.NotNull(Ui.Find("BuyFoodBaguette")!.FindParent<UICommonShopFoodContainer>());
        Assert.Null(Ui.Find("BuyFoodWheat"));

        foreach (var dish in _farm.Data.MasterData.FoodData.DataList.Where(static food => food.CookingTime > 0))
            dish.RequireGameDaysForPurchase = 99;
        Click("Hud.Feed", "Hud.Feed");
        Assert.IsType<UICommonShopFoodCropContainer>(Assert.Single(Shown<FoodShopGrid>()));
    }

    [Fact]
    public void TheMenuPutsFirstWhatIsInStockForTheOrderSizeAndRefusesAKnownDishAboveTheFarmLevel()
    {
        var crops = Farms.Find("Windmill").Inventory;
        crops.Initialize(new Dictionary<EItemType, int>
        {
            [EItemType.Food_Lettuce] = 20, [EItemType.Food_Tomato] = 10, [EItemType.Food_Carrot] = 2, [EItemType.Food_Potato] = 2,
        });
        _farm.Data.UISetting.Context.SetRestaurantMultipleRequest(10);
        Food(EItemType.Food_Baguette).LimitFarmLevel = 4;
        OpenRestaurant();
        Assert.Equal(
            ["Baguette", "Salad", "VegetableSoup"], Shown<UIRestaurantFoodItem>().Take(3).Select(row => row.UIItemData!.FoodData.name));

        Click("CookBaguette");
        Assert.Empty(Shown<UIRestaurantCookingSlotItem>());
        Food(EItemType.Food_Baguette).LimitFarmLevel = 1;
        Click("CookBaguette");
        _game.Player.Wait(2);
        Assert.Equal(UIRestaurantCookingSlotItem.EState.CookingWaitForMaterials, Shown<UIRestaurantCookingSlotItem>().Single().State);
    }

    [Fact]
    public void ANewOrderComesIntoSightAndThePageOpensOnTheFirst()
    {
        Farms.Build(_game.Player, "SlimeLaboratory", 2.3f);
        _farm.Data.Contents.Context.SlimeLaboratoryController.GetOrAddInstanceData(Farms.Find("SlimeLaboratory").InstanceID)!
            .GetOrAddLaboratoryItem(ESlimeLabEffectType.Restaurant_MultiCooking).Level = 2;
        OpenRestaurant();
        Click("CookBaguette", "CookBaguette", "CookBaguette");
        var orders = Shown<UIRestaurantCookingSlotItem>().ToArray();
        var view = orders[0].FindParent<ScrollArea>()!;
        Assert.Equal(1, view.ShownPart(orders[2]));

        _game.Player.Press(Key.Escape);
        _game.Player.Wait(1);
        OpenRestaurant();
        Assert.Equal(1, view.ShownPart(orders[0]));
    }

    [Fact]
    public void WhoWantsARecipeAboveTheFarmLevelHearsWhy()
    {
        OpenRestaurant();
        _farm.UI.ManagerUI.HideUI(EUIPanel.NotiBoxWithNpc);
        _game.Player.Wait(1);

        Click("LearnStarCake");

        Assert.Equal((true, false), (_farm.UI.ManagerUI.IsShow(EUIPanel.NotiBoxWithNpc), _farm.UI.ManagerUI.IsShow(EUIPanel.DialogBox)));
    }

    [Fact]
    public void ADishThatRunsOutKeepsItsCellUntilTheRestaurantIsClosed()
    {
        var dishes = Farms.Find("Restaurant").Inventory;
        OpenRestaurant();
        dishes.AddItem(EItemType.Food_Salad, 1);
        dishes.ConsumeItem(EItemType.Food_Salad, 1);
        Assert.Equal(0, ((UIGameInventoryItem)Ui.Find("TakeFoodSalad")!).ItemData!.ItemCount);

        Click("Close");
        OpenRestaurant();
        Assert.Null(Ui.Find("TakeFoodSalad"));
        Assert.Contains(Shown<PanelText>(), static text => text.Value == GameLocalization.Get("Panel", "Restaurant.NothingInStock"));
    }

    [Fact]
    public void AnOrderIsRedOnlyAsLongAsSomethingIsMissing()
    {
        var (dish, crops) = (Food(EItemType.Food_Baguette), Farms.Find("Windmill").Inventory);
        crops.Clear();
        OpenRestaurant();
        Click("CookBaguette");
        Click("CookBaguette"); // it waits behind the first
        Assert.Equal([Theme.Alert, Theme.Alert], Colors());

        foreach (var (type, count) in dish.CookingIngredients)
            crops.AddItem(type, 2 * count);
        Assert.DoesNotContain(Theme.Alert, Colors());

        Color[] Colors() => [.. Shown<UIRestaurantCookingSlotItem>()
            .Select(static order => order.EnumerateAll().OfType<IngredientCount>().First().EnumerateAll().OfType<Text>().Single().Color)];
    }

    [Fact]
    public void AKindWithOneStoredCanStillBeOpenedAndPlaced()
    {
        Farms.AddGems(1000);
        Farms.Buy(_game.Player, "LogBench", -2.3f);
        Farms.Buy(_game.Player, "LogBench", 2.3f);
        Farms.Find("LogBench").SetInstall(false);
        Click("Hud.Home");
        string[] offered = ["OpenLogBench", "PlaceLogBench", "LevelUpFarmHouse", "MoveFarmHouse"];
        Assert.All(offered, static name => Assert.NotNull(Ui.Find(name)));
        Assert.Null(Ui.Find("OpenFarmHouse")); // the player is there already
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void MoveTakesUpABuildingThatStands(bool isAnotherStored)
    {
        Farms.AddGems(1000);
        if (isAnotherStored)
        {
            Farms.Buy(_game.Player, "LogBench", -2.3f);
            Farms.Find("LogBench").SetInstall(false);
        }
        Farms.Buy(_game.Player, "LogBench", 2.3f);
        var standing = _farm.Data.Props.GetPropsOfType<StagePropBuilding>()
            .Single(static building => building is { BuildingType: EBuildingType.LogBench, IsInstalled: true });

        Click("Hud.Home", "MoveLogBench");

        Assert.Equal((true, false), (_farm.Managers.Cursor.IsWorking, standing.IsInstalled));
    }

    static IEnumerable<T> Shown<T>(Control? below = null) where T : Control => (below ?? Ui.Main).Children
        .Where(static child => child.Visible).SelectMany(static child => child is T found ? [found] : Shown<T>(child));

    FoodData Food(EItemType type) => _farm.Data.MasterData.FoodData.GetFood(type)!;

    void OpenRestaurant()
    {
        _farm.Data.Player.Context.InGameTime.DayProgress01 = 0.1f;
        Click("Hud.Home", "OpenRestaurant");
    }

    void Click(params string[] names)
    {
        using var loop = FrameLoop.Enter();
        foreach (var name in names)
        {
            ((Pressable)Ui.Find(name)!).Click();
            _game.Player.Wait(0.5f);
        }
    }
}
