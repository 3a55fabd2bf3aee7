namespace SlimeFarm;

/// <summary>Buys a meal in the restaurant, if its gems are enough for anything there, and waits until it is served.</summary>
public sealed class VisitToRestaurantForEatCommand : VisitCommand
{
    bool _hasOrdered;

    protected override EBehaviorType? WalkEmote => EBehaviorType.Eat;

    protected override void Begin()
    {
        if (CanAfford())
            FindAndVisit(EBuildingType.Restaurant);
        else
            Cancel();
    }

    protected override void EnqueueVisit(StagePropBuilding building) => EnqueueApproach(building, Rng.Shared.Range(-0.25f, 0.25f));

    protected override void OnStepsDone(float deltaTime)
    {
        if (_hasOrdered)
            return;
        _hasOrdered = true;
        Order(Building!).Forget("Buying a meal");
    }

    bool CanAfford()
    {
        if (!Actor.Props.TryGetFirst(EBuildingType.Restaurant, out var restaurant)
            || !restaurant.Inventory.TryGetAllFoodData(out var foods))
            return false;
        var gems = Actor.Inventory.GetItemCount(EItemType.Gem);
        return foods.Any(food => food.GetPricePurhcaseByGem() <= gems);
    }

    async Task Order(StagePropBuilding restaurant)
    {
        var isServed = await Actor.TryBuyFoodInRestaurant(restaurant);
        if (Actor.IsValid)
            End(isServed ? EStageCommandState.Success : EStageCommandState.Failed);
    }
}
