namespace SlimeFarm;

public sealed partial class GameStageEventHandler
{
    /// <summary>How far from the chosen pile gems and foods are picked up with it.</summary>
    const float GemReach = 0.2f, FoodReach = 0.1f;

    /// <summary>Seconds between two gem piles that fly up one after another, and after the first at most.</summary>
    const float NextGem = 0.1f, LastGem = 1;

    void HearItems()
    {
        OnWorld<StageDropItem>(OnStageActorDropItem);
        OnWorld<StagePropPickup>(OnStagePropPickup);
        OnWorld<TakeItemFromProp>(message =>
        {
            if (message is { ItemType: not EItemType.None, ItemCount: > 0 })
                PlayerInventory.AddItem(message.ItemType, message.ItemCount);
        });
    }

    void OnStageActorDropItem(StageDropItem message)
    {
        if (message.Items.Count > 0)
            Logic.TryDropItemToWorld(message.Items, message.LocalPosition, pickupable: true, useChunk: true).Forget("Dropping items");
    }

    void OnStagePropPickup(StagePropPickup message)
    {
        if (message.itemType == EItemType.None || message.itemCount <= 0)
            return;
        if (message.itemType == EItemType.Gem)
            PickUpGems(message);
        else if (message.Prop is StagePropFood food)
            PickUpFoods(food);
    }

    /// <summary>The neighbours come along, the nearest first.</summary>
    void PickUpGems(StagePropPickup message)
    {
        var place = message.Prop.GetLocalPosition();
        var gems = Data.Props.GetPropsOfType<StagePropETC_Gem>()
            .Where(gem => Vector2.Distance(gem.GetLocalPosition(), place) < GemReach)
            .OrderBy(gem => Vector2.Distance(gem.GetLocalPosition(), place))
            .ToArray();
        if (!message.CollectAround || gems.Length == 0)
        {
            Logic.TryPickup(PlayerInventory, message.Prop, message.itemType, message.itemCount, 0, despawn: true);
            return;
        }
        for (var i = 0; i < gems.Length; i++)
            Logic.TryPickup(PlayerInventory, gems[i], EItemType.Gem, gems[i].GemCount, Math.Min(i * NextGem, LastGem), despawn: true);
    }

    void PickUpFoods(StagePropFood picked)
    {
        var place = picked.GetLocalPosition();
        var foods = Data.Props.GetPropsOfType<StagePropFood>()
            .Where(food => Vector2.Distance(food.GetLocalPosition(), place) < FoodReach)
            .ToArray();
        foreach (var food in foods)
        {
            if (!IsFree(food))
            {
                Refuse(food);
                continue;
            }
            (food.ReservedBy as StageActor_Slime)?.CommandRunner.Clear();
            Store(food, picked);
        }
    }

    /// <summary>The player may take food from a slime that has not bitten into it, but not what belongs to somebody.</summary>
    static bool IsFree(StagePropFood food) =>
        !food.IsBitten
        && (food.ReservedBy is StageActor_Slime || food is { HasOwner: false, FoodData.StoreBuildingType: not EBuildingType.None });

    void Refuse(StagePropFood food)
    {
        var line = GameLocalization.GetNpcNoti($"ExistOwner{(food.IsBitten ? 1 : Rng.Shared.Range(0, 3))}");
        Effect.ShowNotiBoxAtWorld(food.GetWorldPosition().OffsetY(0.2f), line);
    }

    /// <summary>Without a store only the food that was clicked answers.</summary>
    void Store(StagePropFood food, StagePropFood picked)
    {
        if (Data.Props.TryGetFirst(food.FoodData.StoreBuildingType, out var store))
        {
            Logic.TryPickup(store.Inventory, food, food.FoodData.ItemType, 1, 0, despawn: true);
            return;
        }
        if (Presenter.GetFarmHouse() is { } house && picked.TryReserve(house))
            Tween.JumpBy(picked.Transform, Vector2.Zero, 0.1f, 0.2f).OnComplete(picked.ClearReserve);
        UI.NpcNoti.NeedWindmillForStorageFood();
    }
}
