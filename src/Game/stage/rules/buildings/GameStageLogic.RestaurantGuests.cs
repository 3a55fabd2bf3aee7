namespace SlimeFarm;

/// <summary>Slimes that eat out.</summary>
public sealed partial class GameStageLogic
{
    /// <summary>A guest pays only this part of the price out of its own pockets. The player gets the whole.</summary>
    const float GuestShare = 0.5f;

    /// <summary>How far guests go off after their meal.</summary>
    const float WayOff = 3;

    /// <summary>Sells the guest a dish that its gems are enough for: its first favourite, else the dearest one.</summary>
    /// <param name="actor">The guest.</param>
    /// <param name="building">The restaurant.</param>
    /// <param name="autoEat">It eats at once, and then makes room for the next one.</param>
    /// <param name="checkGem">It pays.</param>
    public async Task<bool> TryBuyFoodInRestaurant(StageActorBase actor, StagePropBuilding building, bool autoEat, bool checkGem)
    {
        var menu = GetMenu(actor, building);
        if (menu.Find(food => !checkGem || actor.Inventory.ConsumeItem(EItemType.Gem, (int)(GuestShare * PriceOf(food)))) is not { } dish)
            return false;
        building.Inventory.ConsumeItem(dish.ItemType, 1);
        Player.Statistics.AddItemsCookingSold(1);
        var place = actor.GetLocalPosition();
        var plate = place.OffsetX(-Scatter.X, Scatter.X);
        using (OnTheWay.Carry(EItemType.Gem, PriceOf(dish)))
        {
            if (await Presenter.Creator.Create(dish, 1, plate).WaitForFirst<StagePropFood>(StageToken) is { } served)
                Drop(served, plate, () => Serve(served, actor, autoEat ? building : null));
        }
        DropGems(PriceOf(dish), place);
        await Clocks.Scaled.Delay(0.5f, StageToken);
        return true;
    }

    static int PriceOf(FoodData dish) => dish.GetPricePurhcaseByGem();

    static List<FoodData> GetMenu(StageActorBase guest, StagePropBuilding restaurant)
    {
        var gems = guest.Inventory.GetItemCount(EItemType.Gem);
        if (gems < 1 || !restaurant.Inventory.TryGetAllFoodData(out var foods))
            return [];
        var affordable = foods.Where(food => PriceOf(food) <= gems);
        var tastes = (guest as StageActor_Slime)?.SlimeData.EvolveFavorieFoodExp;
        var favourite = tastes?.FirstOrDefault(static liked => liked.Value > 0).Key;
        if (favourite == null && tastes is { Count: > 0 })
            return [.. affordable]; // it has tried some and likes none: all are the same to it
        return [.. affordable.OrderByDescending(food => food == favourite).ThenByDescending(PriceOf)];
    }

    static void Serve(StagePropFood dish, StageActorBase guest, StagePropBuilding? restaurant)
    {
        var hasLeftCompany = restaurant == null && !guest.IsReserved; // while the dish was in the air: nobody would give it free again
        if (!guest.IsValid || hasLeftCompany || !dish.TryReserve(guest) || restaurant == null)
            return;
        var meal = new EatCommand();
        guest.CommandRunner.Enqueue(meal);
        guest.CommandRunner.WhenOver(meal, () => dish.ClearReserveSafe(guest)); // who is called away leaves it to others
        guest.CommandRunner.Enqueue(new WaitCommand(0, 2));
        guest.CommandRunner.Enqueue(new MoveToPositionCommand(guest.FindRoomOnLawn(restaurant.GetLocalPosition(), WayOff)));
    }
}
