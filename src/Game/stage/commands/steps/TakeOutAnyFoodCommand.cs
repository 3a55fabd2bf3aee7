namespace SlimeFarm;

/// <summary>Takes food of one kind out of a store and onto the farm, reserved for the actor.</summary>
/// <param name="inventory">The store.</param>
/// <param name="most">Pieces at most.</param>
public sealed class TakeOutAnyFoodCommand(GameItemInventory inventory, int most = 1) : CommandBase
{
    float _patience = 3;
    bool _isUnwanted;

    public override void Execute(StageObjectBase actor, float deltaTime)
    {
        if (State == EStageCommandState.None)
            TakeOut(actor);
        else if (actor.HasReservedFoodFor())
            State = EStageCommandState.Success;
        else if ((_patience -= deltaTime) < 0)
            State = EStageCommandState.Failed;
    }

    public override void Cancel()
    {
        _isUnwanted = true;
        base.Cancel();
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
        for (var i = 0; i < count; i++)
            WorldMessageBroker.Publish(new StageObjectCreate(food, 1, actor.GetLocalPosition(), actor, OnComplete: Release));

        void Release(StageObjectBase made)
        {
            if (_isUnwanted) // it takes a frame to appear
                made.ClearReserveSafe(actor);
        }
    }
}
