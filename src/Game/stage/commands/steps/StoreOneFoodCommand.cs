namespace SlimeFarm;

/// <summary>Lets the food that an actor has brought hop into a building, which keeps it from then on.</summary>
public sealed class StoreOneFoodCommand(StagePropFood food, StagePropBuilding storage) : CommandBase
{
    public const float HopSeconds = 0.3f;
    const float OverTheBuilding = 0.25f;

    public override void Execute(StageObjectBase actor, float deltaTime)
    {
        if (!food.IsValid || food.ReservedBy != actor || storage is not { IsValid: true, IsInstalled: true })
        {
            State = EStageCommandState.Failed;
            return;
        }
        State = EStageCommandState.Success;
        if (storage.Get<StagePropBuilding_Windmill>() is { } windmill)
            windmill.StoreCropFood(food);
        else
            storage.Inventory.AddItem(food.FoodData.ItemType, 1);
        food.IsCounted = true;
        Tween.Kill(food.Transform);
        food.EndRide();
        food.Object.SetParent(storage.Object);
        Tween.Jump(food.Transform, new Vector2(0, 0.1f), height: 0.1f, HopSeconds).Ease(Ease.OutQuad).OnComplete(food.Despawn);
        storage.RootObj.GameStageData.GetContext().Effect
            .ShowNotiBoxAtWorld(storage.GetWorldPosition().OffsetY(OverTheBuilding), food.FoodData.GetObjectName() + " +1");
    }

    public override CommandData? GetSaveData() => null;
}
