using SlimeFarm.Game.Tests.Rules;

namespace SlimeFarm.Game.Tests.Buildings;

/// <summary>Orders, dishes and guests.</summary>
[Collection("Loop")]
public sealed class RestaurantTests
{
    const float Noon = 0.1f, Evening = 0.65f, Night = 0.8f, Dawn = 0.95f;

    /// <summary>Cooked in eight seconds, two pieces at a time.</summary>
    static readonly FoodData Soup = new()
    {
        guid = "soup", title = "Soup", ItemType = EItemType.Food_VegetableSoup, StoreBuildingType = EBuildingType.Restaurant,
        nutrition = 30,
        CookingTime = 8, CookingCount = 2, CookingIngredients = { [EItemType.Food_Carrot] = 2, [EItemType.Food_Wheat] = 1 },
        PricePurchase = { [EItemType.Gem] = 41 }, PriceRecipe1 = 60,
    };

    static readonly FoodData Cake = new()
    {
        guid = "cake", title = "Cake", ItemType = EItemType.Food_StarCake, StoreBuildingType = EBuildingType.Restaurant, nutrition = 30,
        PricePurchase = { [EItemType.Gem] = 50 },
    };

    static readonly SlimeData SoupLover = new()
    {
        guid = "soup lover", title = "SoupLover", ObjectName = "SoupLover",
        EvolveFavorieFoodExp = { [Soup] = 30, [PlayedFarm.Carrot] = 20 },
        InitialStat = PlayedFarm.Baby.InitialStat, BehaviorSpeed = PlayedFarm.Baby.BehaviorSpeed,
    };

    readonly PlayedFarm _farm = new(AddContent);

    public RestaurantTests()
    {
        SetTime(Evening);
        Crops.AddItem(EItemType.Food_Carrot, 8);
        Crops.AddItem(EItemType.Food_Wheat, 4);
    }

    StagePropBuilding Restaurant => _farm.Find(EBuildingType.Restaurant);

    GameItemInventory Crops => _farm.Find(EBuildingType.Windmill).Inventory;

    Data_BuildingRestaurantController Kitchens => _farm.Stage.Data.Contents.Context.RestaurantController;

    List<CookingSlot> Orders => Kitchens.GetInstanceData(Restaurant.InstanceID)!.CookingSlotsList;

    int Soups => Restaurant.Inventory.GetItemCount(EItemType.Food_VegetableSoup);

    (int Carrots, int Wheat) Left => (Crops.GetItemCount(EItemType.Food_Carrot), Crops.GetItemCount(EItemType.Food_Wheat));

    [Theory]
    [InlineData(Noon, 16)]
    [InlineData(Evening, 8)]
    [InlineData(Dawn, 32)]
    public void TheKitchenIsQuickInTheEvening(float time, int secondsForOne)
    {
        SetTime(time);
        Assert.Equal(4 * secondsForOne, _farm.Logic.GetCookingSeconds(Soup, 4));
        Order(4);
        Cook(secondsForOne - 1);
        Assert.Equal(0, Soups);
        Cook(1);
        Assert.Equal((2, 1, 0.25f), (Soups, Orders[0].CompleteItemCount, Orders[0].Progress));

        SetTime(Night);
        Cook(100);
        Assert.Equal(2, Soups);
    }

    [Fact]
    public void OrdersWaitForTheirTurnAndForTheirIngredients()
    {
        Crops.AddItem(EItemType.Food_Wheat, 1);
        Order(1);
        Order(4);
        Assert.Equal((6, 0), Left); // too few carrots: none is taken

        Cook(8);
        Assert.Equal((true, false), (Orders[0].IsDone(), Orders[1].IsStarted));
        Cook(1);
        Assert.Single(Orders);
        Cook(20);
        Assert.Equal((true, 2), (Orders[0].IsWaitForMaterials(), Soups));

        Crops.AddItem(EItemType.Food_Carrot, 2);
        Cook(1);
        Assert.Equal((0, 0), Left);
        Cook(32);
        Assert.Equal(10, Soups);
    }

    [Fact]
    public void AnOrderWithoutIngredientsHoldsUpTheOthers()
    {
        var kitchen = Kitchens.GetOrAddInstanceData(Restaurant.InstanceID)!;
        Order(5);
        Cook(1);
        Assert.False(kitchen.IsHeldUpBy(Orders[0])); // nobody else is there
        Order(1);
        Assert.True(kitchen.IsHeldUpBy(Orders[0]));
        Crops.AddItem(EItemType.Food_Carrot, 10);
        Crops.AddItem(EItemType.Food_Wheat, 5);
        Cook(2);
        Assert.False(kitchen.IsHeldUpBy(Orders[0]));
    }

    [Fact]
    public void TheKitchenTellsWhatItLacksAndWhenAnOrderBeginsAndEnds()
    {
        var (kitchen, news) = (Kitchens.GetOrAddInstanceData(Restaurant.InstanceID)!, new List<string>());
        kitchen.OnCookingWaitForMaterials += _ => news.Add("waits");
        kitchen.OnCookingBegin += _ => news.Add("begins");
        kitchen.OnCookingFinish += order => news.Add($"{order.CompleteItemCount} done");
        Crops.AddItem(EItemType.Food_Wheat, 1);
        Order(5);
        Cook(1);
        Assert.Equal(new() { [EItemType.Food_Carrot] = 10 }, Kitchens.GetNeededMaterialsForAllRestaurants()[Restaurant.InstanceID]);
        Assert.False(Kitchens.IsCooking());

        Crops.AddItem(EItemType.Food_Carrot, 2);
        Cook(50);

        Assert.Equal(["waits", "waits", "begins", "5 done"], news);
        Assert.Empty(Kitchens.GetNeededMaterialsForAllRestaurants());
    }

    [Fact]
    public void ACancelledOrderGivesBackWhatIsNotCookedYet()
    {
        Order(4);
        Assert.Equal((0, 0), Left);
        Cook(8);
        PlayedFarm.Do(() => Assert.True(_farm.Logic.TryRestaurantCancelCooking(Orders[0])));
        Assert.Equal((6, 3), Left);
        Assert.Empty(Orders);
    }

    [Fact]
    public void OrdersAndRecipesOutliveALoad()
    {
        Order(2);
        Cook(4);
        Kitchens.AddRecipe(EItemType.Food_VegetableSoup);
        _farm.ComeBack();

        SetTime(Evening);
        Cook(12);
        Assert.Equal((4, true, true, false), (
            Soups, Kitchens.HasRecipe(EItemType.Food_VegetableSoup), Kitchens.HasRecipe(EItemType.Food_Baguette),
            Kitchens.HasRecipe(EItemType.Food_StarCake)));
    }

    [Theory]
    [InlineData("Ok", 40, true)]
    [InlineData("Cancel", 100, false)]
    public void TheKitchenLearnsForGems(string answer, int gems, bool isKnown)
    {
        PlayedFarm.Do(new BM_RestaurantBuyRecipe(Soup).Invoke);
        PlayedFarm.PassUntil(() => Ui.Find(answer) != null);
        PlayedFarm.Do(((Pressable)Ui.Find(answer)!).Click);
        PlayedFarm.Pass(0.2f);
        Assert.Equal(
            (gems, isKnown), (_farm.Player.Inventory.GetItemCount(EItemType.Gem), Kitchens.HasRecipe(EItemType.Food_VegetableSoup)));
    }

    [Theory]
    [InlineData(false, 40, 40, 0)]
    [InlineData(false, 49, 29, 41)]
    [InlineData(false, 60, 35, 50)]
    [InlineData(true, 60, 40, 41)]
    public void AGuestTakesItsFavouriteOrTheDearest(bool lovesSoup, int gems, int left, int earned)
    {
        Restaurant.Inventory.AddItem(EItemType.Food_VegetableSoup, 1);
        Restaurant.Inventory.AddItem(EItemType.Food_StarCake, 1);
        var guest = _farm.AddSlime(lovesSoup ? SoupLover : null, x: -1);
        guest.Inventory.SetItemCount(EItemType.Gem, gems);

        PlayedFarm.Do(() => guest.CommandRunner.Enqueue(new VisitToRestaurantForEatCommand()));
        PlayedFarm.Pass(30);

        Assert.Equal((left, earned), (guest.Inventory.GetItemCount(EItemType.Gem), _farm.GemPiles().Sum()));
        Assert.Equal(earned > 0 ? 1 : 0, guest.Context.Statistics.TotalItemConsumeCount.Values.Sum());
        Assert.Equal((false, earned > 0 ? 1 : 2), (guest.IsReserved, Restaurant.Inventory.GetTotalCount()));
    }

    static void AddContent()
    {
        var restaurant = new BuildingData { guid = "restaurant", title = "Restaurant", eBuildingType = EBuildingType.Restaurant };
        var known = Services.Get<MasterData>().Database.GetDataList<Record>();
        known.OfType<StageDefinitionData>().First().InitialObjects.Add(new() { ObjectData = restaurant, LocalPosition = new(1, 0, 0) });
        Services.Add(new MasterData(new GameDatabase([.. known, restaurant, Soup, Cake, SoupLover])));
    }

    /// <summary>Each day begins at 0.</summary>
    void SetTime(float dayProgress) => _farm.Player.InGameTime.DayProgress01 = dayProgress;

    void Order(int amount) => PlayedFarm.Do(new BM_RestaurantStartCooking(Soup, amount).Invoke);

    void Cook(int seconds) => PlayedFarm.Do(() =>
    {
        for (var i = 0; i < seconds; i++)
            Kitchens.OnTickSec_ForSlowUpdate(1);
    });
}
