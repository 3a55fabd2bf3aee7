/*
 * Plays a steady caretaker, so that a farm can run for long without a real player. LiveASecond
 * calls Help once and then steps the game by a second. Help moves an imaginary hand along the
 * ground and tends the piles, slimes and buildings near it, while the restaurant is served
 * wherever the hand is. The hand's place and the two counters last between calls, so one instance
 * should be kept for the whole run to get round to everything.
 */
namespace SlimeFarm.Playtest;

/// <summary>
/// A player with little to do: his hand goes over the farm from one end to the other, again and again, picks up what lies there, pets who
/// is full of gems, feeds the hungry and works at the buildings. The restaurant always has something to cook.
/// </summary>
public sealed class FarmHand
{
    /// <summary>
    /// Each call moves the hand 0.3 and it reaches just under 0.3 to both sides, so neighbouring
    /// stops overlap and nothing between the edges is skipped. A larger Pace needs a larger Reach.
    /// </summary>
    const float Pace = 0.3f, Reach = 0.3f;
    const float Hungry = 50, ChanceOfChange = 0.5f;

    /// <summary>Enough for guests when the dogs have served the hungry.</summary>
    const int Portions = 4;

    /// <summary>
    /// Starts beyond any edge, so that the first call to Help sets the hand at the left end.
    /// </summary>
    float _place = float.MaxValue;

    /// <summary>Count on, so that everything has its turn.</summary>
    int _dishes, _meals;

    static GameStage Farm => Farms.Current;

    /// <summary>Helps, and lets a game second pass in the longest frames.</summary>
    public void LiveASecond(Player player, Action? afterFrame = null)
    {
        Help();
        for (var i = 0; i < 10; i++)
        {
            player.Step(0.1f);
            afterFrame?.Invoke();
        }
    }

    /// <summary>What it does in a game second.</summary>
    public void Help()
    {
        Farms.WelcomeNewSlimes();
        (Ui.Find("Ok") as Pressable)?.Click();
        var edge = Farm.Data.Contents.Context.StageGroundSize / 2f;
        // The hand goes one step past the right edge before it jumps back. On ground 6 wide it
        // runs from -3 to about 3.3, some 22 calls for one sweep.
        _place = _place > edge ? -edge : _place + Pace;
        foreach (var pile in Farm.Data.Props.GetAll().OfType<StagePropETC>().Where(IsNear))
            Touch(pile);
        foreach (var slime in Farm.Data.Actors.GetAll().OfType<StageActor_Slime>().Where(IsNear))
            CareFor(slime);
        OrderDish();
        foreach (var building in Farm.Data.Props.GetAll().OfType<StagePropBuilding>().Where(IsNear))
            Work(building);
    }

    /// <summary>What a passer-by can do at a building.</summary>
    static void Work(StagePropBuilding building)
    {
        var contents = Farm.Data.Contents.Context;
        // Every phase but the normal one counts as dark; campfires are toggled until they burn in
        // the dark and are out otherwise.
        var isDark = Farm.Data.Player.Context.InGameTime.GetPhase() != EDayPhase.Normal;
        // The branches exclude each other, so a building gets at most one kind of work in a call.
        // What is left undone waits for the next time the hand is near.
        if (building.Get<StagePropBuilding_FarmField>()?.FarmField is { } field)
            Tend(field);
        else if (building.Get<StagePropBuilding_Campfire>()?.InstanceData is { } fire && fire.IsBurning != isDark)
            new BM_CampfireToggle(building, fire).Invoke();
        else if (building.Get<StagePropBuilding_Luminarie>()?.InstanceData is { EventType: Data_BuildingLuminarie.EEventType.Ready } show)
            new BM_LuminarieStartEvent(building.InstanceID, show).Invoke();
        else if (building.Get<StagePropBuilding_SlimeMerge>()?.InstanceData is { } machine)
            Merge(building, machine);
        else if (building.BuildingType == EBuildingType.Garden && contents.GardenController.CanRoll(building.InstanceID))
            new BM_GardenClaimReward(building.InstanceID).Invoke();
        else if (building.BuildingType == EBuildingType.GreenHouse && building.Inventory.Items.Count == 0)
            contents.GreenHouseController.SetCropFoodData(building.InstanceID, Farm.Data.MasterData.CropData.DataList[0]);
    }

    /// <summary>Only while the farm is full.</summary>
    static void Merge(StagePropBuilding building, Data_BuildingSlimeMerge machine)
    {
        // Claimed before the state is read again below, so a machine that this sets back to None
        // can take a new pair in the same call.
        if (machine.State == Data_BuildingSlimeMerge.ESlimeMergeState.MergeCompleted)
            Farm.Data.Contents.Context.SlimeMergeController.ClaimReward(building.InstanceID);
        if (machine.State != Data_BuildingSlimeMerge.ESlimeMergeState.None || Farm.Logic.IsTakingNewActiveSlimeAvailable())
            return;
        var grown = Farm.Data.Actors.Slimes
            .Where(static slime => slime is
            {
                // Only slimes that cannot evolve further are given up, and only below five stars
                // and below Rare, so the better ones stay.
                SlimeData: { EvolveData: null, StarGrade: < 5 }, Context: { IsInBungalow: false, Rarity: < ERarity.Rare },
            });
        // Takes the first star grade that has at least two slimes: with grades 1, 2 and 2, the two
        // of grade 2 are merged. Without such a pair nothing happens.
        if (grown.GroupBy(static slime => slime.SlimeData.StarGrade).Select(Enumerable.ToArray)
            .FirstOrDefault(static alike => alike.Length > 1) is { } pair)
            Farm.Logic.TrySlimeMerge(pair[0], pair[1]);
    }

    static void Tend(Data_FarmField field)
    {
        var crops = Farm.Data.MasterData.CropData.DataList;
        // One step a visit, by the field's state: plant, harvest or water. Planting prefers the
        // first crop that today's buff is for, and picks one at random if there is none.
        if (field.IsEmpty())
            Farm.Logic.FarmFieldPlantingProcess(
                field, crops.FirstOrDefault(field.TodayBuff.IsFor) ?? crops.RandomElement()!, msgIsBulk: false);
        else if (field.IsDone)
            new BM_FarmField_Harvesting(field).Invoke();
        else if (!field.IsWatered)
            new BM_FarmField_Watering(field).Invoke();
    }

    bool IsNear(StageObjectBase thing) => thing.IsValid && Math.Abs(thing.GetLocalPosition().X - _place) < Reach;

    public static void Touch(StageObjectBase thing)
    {
        // The full order of a real click, with the pointer coming before the press and leaving
        // after the release.
        thing.OnMouseEnter();
        thing.OnMouseLeftDown();
        thing.OnMouseLeftUp();
        thing.OnMouseExit();
    }

    void CareFor(StageActor_Slime slime)
    {
        if (slime.IsGemMax())
            slime.OnMouseLeftDown();
        // Food already within reach holds back another portion, so a slime that is slow to eat
        // does not get a heap of it.
        if (slime.Status.Stats.Get(EStatusType.Fullness)!.Current < Hungry && !HasFood(slime))
            Feed(slime);
    }

    /// <summary>He buys what the cook needs.</summary>
    void OrderDish()
    {
        // Nothing is ordered without a restaurant or while any cooking slot is still taken, so
        // there is one order at a time.
        if (!Farm.Data.Props.TryGetFirst(EBuildingType.Restaurant, out var restaurant)
            || Farm.Data.Contents.Context.RestaurantController.GetOrAddInstanceData(restaurant.InstanceID)!.CookingSlotsList.Count > 0)
            return;
        var dishes = Farm.Data.MasterData.FoodData.DataList.Where(static food => food.CookingTime > 0).ToArray();
        // The counter goes through the dishes in turn: with three of them 0, 1, 2 and 0 again. At
        // least one food must have a cooking time, or the remainder divides by zero.
        var dish = dishes[_dishes++ % dishes.Length];
        // The ingredients must be in the store before cooking starts. They are added for all four
        // portions, so a recipe that takes 2 of something gets 8.
        foreach (var (type, count) in dish.CookingIngredients)
            Farm.Data.Contents.Context.RestaurantController.GetMaterialsInventory()?.AddItem(type, Portions * count);
        new BM_RestaurantStartCooking(dish, Portions).Invoke();
    }

    static bool HasFood(StageActor_Slime slime) => Farm.Data.Props.GetPropsOfType<StagePropFood>()
        .Any(food => slime.GetSideDistance(food.GetLocalPosition()) < Reach);

    /// <summary>It gives everybody what he longs for, and now and then something else.</summary>
    void Feed(StageActor_Slime slime)
    {
        var foods = Farm.Data.MasterData.FoodData;
        var (needed, eaten) = (slime.Context.NeedFoodForEvolve, slime.Context.RequiredFoodForEvolve);
        // What the slime still has to eat in order to evolve comes first. If nothing is left of
        // that, half the time the next food of the whole list is served, otherwise a random
        // favourite, or the first food if it has none.
        if (!foods.TryGetData(needed.Except(eaten).FirstOrDefault(), out var food))
            food = Rng.Shared.Chance(ChanceOfChange)
                ? foods.DataList[_meals++ % foods.DataList.Count]
                : slime.SlimeData.EvolveFavorieFoodExp.Keys.RandomElement() ?? foods.DataList[0];
        // Laid on the ground at the slime's place, even when the slime is higher up. The purchase
        // is not awaited, so the food may appear after this call has returned.
        Farm.Logic.TryPurchaseStageObject(food, slime.GetLocalPosition() with { Y = 0 }).Forget("Feeding a slime");
    }
}
