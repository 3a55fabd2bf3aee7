namespace SlimeFarm;

public sealed partial class GameStageLogic
{
    /// <summary>How far a slime comes for food that the player lays down.</summary>
    const float FeedingReach = 1;

    static readonly EBehaviorType[] HasTimeToEat = [EBehaviorType.Idle, EBehaviorType.IdleLookAround, EBehaviorType.Sleep];

    /// <summary>Lays food out of an inventory onto the farm, where a slime with time comes for it.</summary>
    public async Task<bool> TryTakeItemOutOfInventory(TakeItemOutOfInventoryContext context, Vector2 localPosition)
    {
        if (!IsInGround(localPosition))
        {
            UI.NpcNoti.OutOfMyGround();
            return false;
        }
        if (!context.Inventory.ConsumeItem(context.PropData.ItemType, context.Count))
        {
            UI.NpcNoti.NotEnoughFoods();
            TryCancelWork();
            return false;
        }
        var roots = Presenter.Creator.Create(context.PropData, context.Count, localPosition, Vector2.Zero);
        foreach (var root in roots)
        {
            await root.WaitForObject(StageToken);
            if (root.ObjectBase is { } thing)
                Drop(thing, localPosition, root == roots[0] ? () => CallTo(thing) : null);
        }
        (roots[0].ObjectBase as StagePropFood)?.SetIsPossibleToArchive(false);
        Player.Statistics.AddSlimesFed(1);
        Managers.Sound.PlayUI("UIAction_Feeding0");
        return true;
    }

    /// <summary>Older farms may hold food in the player's own inventory: it goes to where it is kept.</summary>
    public void AdjustPlayerInventoryItems()
    {
        foreach (var (type, count) in PlayerInventory.Items.ToArray())
        {
            if (count < 1 || Data.MasterData.FoodData.GetFood(type) is not { } food || !HasStore(food))
                continue;
            if (Data.Props.TryGetFirst(food.StoreBuildingType, out var store) && PlayerInventory.ConsumeItem(type, count))
                store.Inventory.AddItem(type, count);
        }
    }

    /// <summary>Only when it lies there: nobody can claim food that still falls.</summary>
    void CallTo(StageObjectBase food) =>
        TryToSlimeInjectingCommand(food.GetLocalPosition() with { Y = 0 }, HasTimeToEat, new EatCommand(), FeedingReach);
}
