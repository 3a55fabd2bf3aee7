namespace SlimeFarm;

/// <summary>Takes food of one kind out of a store and onto the farm, reserved for the actor.</summary>
/// <param name="inventory">The store.</param>
/// <param name="most">Pieces at most.</param>
public sealed class TakeOutAnyFoodCommand(GameItemInventory inventory, int most = 1) : CommandBase
{
    float _patience = 3;

    public override void Execute(StageObjectBase actor, float deltaTime)
    {
        if (State == EStageCommandState.None)
            TakeOut(actor);
        else if (actor.HasReservedFood())
            State = EStageCommandState.Success;
        else if ((_patience -= deltaTime) < 0)
            State = EStageCommandState.Failed;
    }

    void TakeOut(StageObjectBase actor)
    {
        State = EStageCommandState.Failed;
        if (!inventory.TryGetAllFoodData(out var foods) || foods.RandomElement() is not { } food)
            return;
        var count = Math.Min(most, inventory.GetItemCount(food.ItemType));
        if (!inventory.ConsumeItem(food.ItemType, count))
            return;
        State = EStageCommandState.Running;
        WorldMessageBroker.Publish(new StageObjectCreate(food, count, actor.GetLocalPosition(), actor));
    }
}
