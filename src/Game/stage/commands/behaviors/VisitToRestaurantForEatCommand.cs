namespace SlimeFarm;

/// <summary>Buys a meal in the restaurant, if its gems are enough for anything there, and waits until it is served.</summary>
public sealed class VisitToRestaurantForEatCommand : VisitCommand
{
    bool _hasOrdered;

    protected override void Begin()
    {
        if (CanAfford())
            FindAndVisit(EBuildingType.Restaurant);
        else
            Cancel();
    }

    protected override void EnqueueVisit(StagePropBuilding building) => EnqueueApproach(building, Rng.Shared.Range(-0.25f, 0.25f));

    protected override void OnStepBegin(IStageCommand step)
    {
        if (step is MoveToObjectCommand)
            Actor.Interaction.ShowEmote(EBehaviorType.Eat);
    }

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
        var isServed = false;
        try
        {
            var rules = Actor.RootObj.GameStageData.GetContext().Logic;
            isServed = await rules.TryBuyFoodInRestaurant(Actor, restaurant, autoEat: true, checkGem: true);
        }
        finally
        {
            if (Actor.IsValid)
                Leave(isServed);
        }
    }

    void Leave(bool isServed)
    {
        if (!isServed)
            Actor.Interaction.ShowEmote(EBehaviorType.Die);
        End(isServed ? EStageCommandState.Success : EStageCommandState.Failed);
    }
}
