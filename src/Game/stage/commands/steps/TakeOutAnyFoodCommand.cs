namespace SlimeFarm;

/// <summary>Brings a piece of food that a store keeps onto the farm, reserved for the actor. The store keeps its count.</summary>
public sealed class TakeOutAnyFoodCommand(GameItemInventory inventory) : CommandBase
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
        if (!inventory.TryGetAnyFoodData(out var food))
            return;
        State = EStageCommandState.Running;
        WorldMessageBroker.Publish(new StageObjectCreate(food, 1, actor.GetLocalPosition(), actor));
    }
}
