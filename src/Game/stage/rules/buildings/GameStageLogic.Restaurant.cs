namespace SlimeFarm;

/// <summary>What the player does with the restaurant: he learns recipes, places orders, and takes some back.</summary>
public sealed partial class GameStageLogic
{
    Data_BuildingRestaurantController Restaurants => Data.Contents.Context.RestaurantController;

    /// <summary>Places an order. Ingredients that the windmill lacks are taken as soon as they are there.</summary>
    /// <param name="foodData">The dish.</param>
    /// <param name="msgProductAmount">How many times it is cooked.</param>
    public bool TryRestaurantStartCooking(FoodData foodData, int msgProductAmount)
    {
        if (!TryFindBuilding(EBuildingType.Restaurant, out var restaurant) || !TryFindBuilding(EBuildingType.Windmill, out var windmill))
            return false;
        var order = Restaurants.GetOrAddInstanceData(restaurant.InstanceID)?.AddNewCooking(
            foodData, msgProductAmount, restaurant.InstanceID, windmill.InstanceID,
            GetKitchenSkill(ESlimeLabEffectType.Restaurant_CookingSpeedUp),
            GetKitchenSkill(ESlimeLabEffectType.Restaurant_LuckyDubbleProduce), Restaurants.GetMaxCookingSlot());
        order?.TakeMaterials(windmill.Inventory);
        return order != null;
    }

    /// <summary>Seconds for an order, at this time of the day.</summary>
    public int GetCookingSeconds(FoodData dish, int count) =>
        (int)(count * dish.CookingTime / (1 + GetKitchenSkill(ESlimeLabEffectType.Restaurant_CookingSpeedUp)) / Restaurants.GetPace());

    /// <summary>Takes an order back, and the ingredients of what is not cooked yet.</summary>
    public bool TryRestaurantCancelCooking(CookingSlot msgCookingSlot)
    {
        if (!Data.Props.TryGetFirst(EBuildingType.Restaurant, out var restaurant)
            || Restaurants.GetInstanceData(restaurant.InstanceID)?.CancelCooking(msgCookingSlot) != true)
            return false;
        var (ordered, left) = (msgCookingSlot.RequestItemCount, msgCookingSlot.RequestItemCount - msgCookingSlot.CompleteItemCount);
        var store = Data.Contents.GetInventory(msgCookingSlot.InstanceIDForMaterials);
        foreach (var (type, used) in msgCookingSlot.UsedMaterials)
        {
            if (used * left / ordered is > 0 and var unused)
                store.AddItem(type, unused);
        }
        return true;
    }

    /// <summary>Asks the player, then teaches the kitchen a dish for gems.</summary>
    public async Task TryRestaurantBuyRecipe(FoodData msgFoodData)
    {
        if (!TryFindBuilding(EBuildingType.Restaurant, out _) || CurrentStage.GetLevel() < msgFoodData.LimitFarmLevel)
            return;
        var dish = msgFoodData.ItemType;
        var question = GetPriceQuestion(
            "FoodRecipeBuyQuestion", msgFoodData.PriceRecipe1, new() { ["name"] = msgFoodData.GetObjectName() });
        await AskAndBuy(
            msgFoodData, question, msgFoodData.PriceRecipe1, () => !Restaurants.HasRecipe(dish), () => Restaurants.AddRecipe(dish));
    }

    /// <summary>Dishes are done. They go to the counter, and their smell may attract somebody.</summary>
    public void CookingComplete(CookingSlot slot, int completedCount)
    {
        var stock = Data.Contents.GetInventory(slot.InstanceIDForCooking);
        stock.AddItem(slot.ItemType, completedCount);
        Player.Statistics.AddItemsCookingComplete(completedCount);
        if (Rng.Shared.Chance(slot.DubbleProduceRatio))
        {
            stock.AddItem(slot.ItemType, 1);
            Player.Statistics.AddItemsCookingBonus(1);
        }
        if (!Data.MasterData.FoodData.TryGetData(slot.FoodGuid, out var food))
            return;
        if (Data.Props.TryGet(slot.InstanceIDForCooking, out var restaurant) && restaurant.IsInstalled)
            restaurant.Get<StagePropBuilding_Restaurant>()?.ShowDish(food.icon);
        for (var i = 0; i < completedCount; i++)
        {
            if (RollAttraction(food)) // and once more at the door: a dish's chance counts squared
                SpawnSlimeForRestaurant(food);
        }
    }

    /// <summary>Makes one dish on the spot, out of what the player himself holds.</summary>
    public async Task<bool> TryCook(FoodData foodData, Vector2 localPosition)
    {
        var ingredients = foodData.CookingIngredients;
        if (!ingredients.All(need => PlayerInventory.HasItem(need.Key, need.Value)))
            return false;
        foreach (var (type, count) in ingredients)
            PlayerInventory.ConsumeItem(type, count);
        var dish = await Presenter.Creator.Create(foodData, 1, localPosition).WaitForFirst<StagePropFood>(StageToken);
        if (dish != null && ingredients.GetValueOrDefault(EItemType.Gem) is > 0 and var gems)
            Effect.ShowGemConsumeTextWithGem(dish, gems);
        return true;
    }

    float GetKitchenSkill(ESlimeLabEffectType type) => Math.Clamp(GetSlimeLaboratoryEffectValue(type), 0, 1);
}
