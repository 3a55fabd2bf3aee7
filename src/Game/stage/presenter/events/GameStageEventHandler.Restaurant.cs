namespace SlimeFarm;

public sealed partial class GameStageEventHandler
{
    void HearRestaurantCommands()
    {
        OnCommand<BM_RestaurantBuyRecipe>(command => Logic.TryRestaurantBuyRecipe(command.FoodData).Forget("Learning a recipe"));
        OnCommand<BM_RestaurantStartCooking>(command => Logic.TryRestaurantStartCooking(command.FoodData, command.ProductAmount));
        OnCommand<BM_RestaurantCancelCooking>(command => Logic.TryRestaurantCancelCooking(command.CookingSlot));
    }
}
