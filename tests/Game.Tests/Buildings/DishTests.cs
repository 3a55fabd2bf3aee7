using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests.Buildings;

/// <summary>What a dish brings besides its price, and the dish that is made on the spot.</summary>
[Collection("Loop")]
public sealed class DishTests
{
    [Fact]
    public void ADishHasToWinItsChanceTwiceToBringASlime()
    {
        using var game = new WholeGame();
        FullFarm.Begin(game.Player, slimes: 1);
        var (farm, kitchen) = (Farms.Current, Farms.Find("Restaurant").InstanceID);
        var dish = farm.Data.MasterData.ActorData.SlimeDataList.SelectMany(kind => kind.EvolveFavorieFoodExp.Keys)
            .First(food => food.StoreBuildingType == EBuildingType.Restaurant);
        dish.AttractProbability[farm.GetLevel()] = 0.25f;
        var before = farm.Data.Actors.Slimes.Length;

        farm.Logic.CookingComplete(new CookingSlot { FoodGuid = dish.guid, ItemType = dish.ItemType, InstanceIDForCooking = kitchen }, 240);
        game.Player.Wait(1);

        Assert.InRange(farm.Data.Actors.Slimes.Length - before, 4, 30); // 15 are due; one roll brings 60
    }

    [Fact]
    public void ADishCanBeSeenOverTheRoofForAMomentAndThenTheKitchenGoesOn()
    {
        using var game = new WholeGame();
        var farm = game.BeginFarm();
        farm.Data.Player.Context.InGameTime.DayProgress01 = 0.1f;
        var bread = farm.Data.MasterData.FoodData.GetFood(EItemType.Food_Baguette)!;
        Farms.Find("Windmill").Inventory.AddItem(EItemType.Food_Wheat, 99);
        Assert.True(farm.Logic.TryRestaurantStartCooking(bread, 5));
        var restaurant = Farms.Find("Restaurant").Get<StagePropBuilding_Restaurant>()!;
        var sign = restaurant.FeelIcon.Object.GetInChildren<SpriteRenderer>()!;
        Assert.True(game.Player.WaitUntil(() => sign.Sprite != null));

        Assert.True(game.Player.WaitUntil(() => restaurant.Dish.Sprite == bread.icon, 120));
        Assert.Null(sign.Sprite);
        game.Player.Wait(2);
        Assert.Null(restaurant.Dish.Sprite);
        Assert.NotNull(sign.Sprite);
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void ADishIsMadeOnTheSpotOnlyWithAllItsIngredients(int wheat, bool isMade)
    {
        using var game = new WholeGame();
        var farm = game.BeginFarm();
        var pocket = farm.Data.Player.Context.Inventory;
        var bread = farm.Data.MasterData.FoodData.GetFood(EItemType.Food_Baguette)!;
        bread.CookingIngredients = new() { [EItemType.Food_Wheat] = 2, [EItemType.Gem] = 1 };
        pocket.Items[EItemType.Food_Wheat] = wheat;
        Farms.AddGems(1);

        var cooking = farm.Logic.TryCook(bread, Vector2.Zero);
        game.Player.WaitUntil(() => cooking.IsCompleted);

        Assert.Equal(isMade, farm.Data.Props.GetPropsOfType<StagePropFood>().Any(food => food.FoodData == bread));
        Assert.Equal(isMade ? 0 : wheat, pocket.GetItemCount(EItemType.Food_Wheat));
    }
}
