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
        var before = farm.Data.Actors.GetActorsOfType<StageActor_Slime>().Count();

        farm.Logic.CookingComplete(new CookingSlot { FoodGuid = dish.guid, ItemType = dish.ItemType, InstanceIDForCooking = kitchen }, 240);
        game.Player.Wait(1);

        Assert.InRange(farm.Data.Actors.GetActorsOfType<StageActor_Slime>().Count() - before, 4, 30); // 15 are due; one roll brings 60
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
