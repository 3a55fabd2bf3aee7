using static SlimeFarm.Playtest.Estate;

namespace SlimeFarm.Playtest;

/// <summary>
/// Looks after the slimes: he adopts, feeds the babies what they love until they evolve, and merges grown ones when the farm is full. He
/// never sells one because it is crowded.
/// </summary>
public sealed class Breeder(Player player, Hand hand)
{
    /// <summary>Seconds between two meals that he serves, and between two for the same slime.</summary>
    const float NextMeal = 10, Digestion = 60;

    /// <summary>A slime that gets fuller than this leaves the rest, and learns nothing from it.</summary>
    const float Sated = 98;

    /// <summary>He buys no food that costs more than this part of his gems.</summary>
    const float Treat = 0.2f;

    readonly Dictionary<StageActor_Slime, double> _fed = [];
    double _lastMeal;

    static bool IsFull => !Farm.Logic.IsTakingNewActiveSlimeAvailable();

    static IEnumerable<StageActor_Slime> AtHand => Slimes.Where(static slime =>
        slime is { IsValid: true, Context.IsInBungalow: false, BehaviorAI.IsBehaviorLocked: false, IsWaitForLeave: false });

    static IEnumerable<StageActor_Slime> Grown => AtHand.Where(static slime => slime.SlimeData is { EvolveData: null, StarGrade: < 5 });

    /// <summary>The rarest of those who look for a home, once the first slimes have come by themselves.</summary>
    public bool Adopt()
    {
        var candidates = Farm.Logic.SlimeAdoption.AdoptionBasicState.CandidateSlimes;
        if (IsFull || Count(EStatisticsType.SlimesCaptured) < 2 || candidates.Exists(static candidate => candidate.IsAdopted))
            return false;
        var rarest = candidates.MaxBy(static candidate => candidate.SlimeRarity);
        return hand.Send(new BM_MobileSlimeNew(BM_MobileSlimeNew.ECommandType.TakeNewBasicAdoptionSlime, rarest));
    }

    /// <summary>The baby that is nearest to its next form comes first.</summary>
    public bool Feed()
    {
        var now = Clocks.Real.Now;
        if (now - _lastMeal < NextMeal)
            return false;
        var (baby, food) = AtHand
            .Where(slime => slime.SlimeData.EvolveData != null && now - _fed.GetValueOrDefault(slime) > Digestion)
            .OrderByDescending(static slime => slime.Context.EvolveExp / (float)slime.SlimeData.EvolveExpMax)
            .Select(static slime => (slime, food: ChooseFood(slime)))
            .FirstOrDefault(static meal => meal.food != null);
        if (food == null)
            return false;
        _lastMeal = _fed[baby] = now;
        if (StoreOf(food).HasItem(food.ItemType, 1))
            hand.Send(new BM_TakeFoodOut(StoreOf(food), food));
        else
            hand.Send(new BM_UICommonShopFoodContainer(BM_UICommonShopFoodContainer.ECommand.PurchaseFood, food));
        if (baby.IsValid)
            player.Click(Farms.ToScreen(baby.GetGroundBelow()));
        hand.PutAway();
        return true;
    }

    /// <summary>Two grown slimes of a kind become one with another star.</summary>
    public bool Merge()
    {
        if (!IsFull || FindPair(Grown.Where(static slime => Hand.Find(slime) != null), static slime => slime.Data) is not var (one, other))
            return false;
        hand.Drag(one, other);
        return true;
    }

    /// <summary>The machine takes any two with equal stars; to try it out, babies will do.</summary>
    public bool MergeByMachine()
    {
        if (Standing(EBuildingType.SlimeMerge) is not { } building
            || building.Get<StagePropBuilding_SlimeMerge>()!.InstanceData is not { } machine)
            return false;
        if (machine.State == Data_BuildingSlimeMerge.ESlimeMergeState.MergeCompleted && Hand.Find(building) != null)
        {
            hand.Click(building);
            return true;
        }
        var allowed = (Count(EStatisticsType.SlimesFusion) == 0 ? AtHand : Grown)
            .Where(static slime => slime.SlimeData.StarGrade <= Farm.GetLevel());
        return machine.State == Data_BuildingSlimeMerge.ESlimeMergeState.None && IsFull
            && FindPair(allowed, static slime => (slime.SlimeData.StarGrade, slime.SlimeData.EvolveData == null)) is var (one, other)
            && Farm.Logic.GetMergePrice(one, other) <= Gems && hand.Send(new BM_SlimeMerge(one, other));
    }

    /// <summary>On a full farm the weakest go to bed.</summary>
    public bool PutToBed() =>
        IsFull && Standing(EBuildingType.SlimeBungalow) is { } bungalow
        && Records.SlimeBungalowController.GetOrAddInstanceData(bungalow.InstanceID)!.HasEmptySeat()
        && AtHand.MinBy(static slime => slime.GetProduceGemAmountPerSecond(1)) is { } weakest
        && hand.Send(new BM_SlimeArchive(weakest, Archive: true));

    /// <summary>The two weakest that are alike.</summary>
    static (StageActor_Slime, StageActor_Slime)? FindPair<T>(IEnumerable<StageActor_Slime> slimes, Func<StageActor_Slime, T> likeness) =>
        slimes.OrderBy(static slime => slime.GetProduceGemAmountPerSecond(1)).GroupBy(likeness)
            .FirstOrDefault(static alike => alike.Count() > 1)?.ToArray() is [var one, var other, ..] ? (one, other) : null;

    /// <summary>What it longs for, or else what it learns most from.</summary>
    static FoodData? ChooseFood(StageActor_Slime baby)
    {
        var (wishes, fullness) = (baby.Context.NeedFoodForEvolve, baby.Status.GetStatWithBuffs(EStatusType.Fullness));
        return baby.SlimeData.EvolveFavorieFoodExp
            .OrderByDescending(static liked => liked.Value)
            .Select(static liked => liked.Key)
            .Where(food => (wishes.Count == 0 || wishes.Contains(food.guid)) && fullness + food.nutrition < Sated)
            .FirstOrDefault(static food => StoreOf(food).HasItem(food.ItemType, 1) || IsForSale(food));
    }

    static bool IsForSale(FoodData food) => !food.IsIngredients && food.GetPricePurhcaseByGem() <= Treat * Gems
        && food.RequireGameDaysForPurchase <= Farm.Data.Player.Context.InGameTime.DayIndex;

    static GameItemInventory StoreOf(FoodData food) => Standing(food.StoreBuildingType)!.Inventory;
}
