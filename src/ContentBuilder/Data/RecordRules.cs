namespace SlimeFarm.ContentBuilder;

/// <summary>What a single record needs in order to work in the game.</summary>
static class RecordRules
{
    const int FarmLevels = 5;

    public static IEnumerable<string> Check(Record record) =>
        from rule in Rules(record)
        where !rule.Holds
        select rule.Problem;

    static IEnumerable<(bool Holds, string Problem)> Rules(Record record) => record switch
    {
        SlimeData slime => [.. Actor(slime), .. Slime(slime)],
        StageActorData actor => Actor(actor),
        BuildingData building => Building(building),
        CropData crop => Crop(crop),
        FoodData food => Food(food),
        DecorationData { ShouldPersist: true } decoration => [
            (decoration.IsPurchaseable, "without PricePurchase no shop sells it"),
            (decoration.Depth != 0 || decoration.LawnShare != 0, "without Depth or LawnShare it stands on the lane, in everybody's way")],
        AIPlan plan => [
            (BehaviorKinds.CanOrder(plan.targetEBehavior), $"no line of {nameof(BehaviorKinds)} says how {plan.targetEBehavior} is done"),
            (plan.planName.Length > 0, "it needs a planName")],
        AIPlanner planner => [(IsUnique(planner.plans.Select(plan => plan.planName)), "two of its plans have the same planName")],
        AchievementData achievement => [(achievement.Conditions.Count > 0, "it has no condition, so nobody ever gets it")],
        MarketData merchant => [(merchant.CallGemCost > 0, "calling a merchant must cost something"),
            (merchant.Goods.Count > 4, "a merchant needs more than four goods")],
        GoodsData goods => [(goods.SellGem < 0.6f * goods.PurchaseGem, "merchants pay nearly what they ask: trading would make gems")],
        TutorialRunner chapter => [(chapter.Steps.Count > 0, "the chapter has no steps")],
        _ => [],
    };

    static IEnumerable<(bool, string)> Actor(StageActorData actor) =>
        [(!actor.ShouldPersist || actor.BehaviorSpeed.GetValueOrDefault(EBehaviorType.Move) > 0, "BehaviorSpeed needs an entry for Move")];

    static IEnumerable<(bool, string)> Slime(SlimeData slime)
    {
        if (!slime.ShouldPersist)
            return [];
        var evolves = slime.EvolveData != null;
        return
        [
            (slime.StarGrade is >= 1 and <= 5, "a slime has 1 to 5 stars"),
            (slime.ProduceStorageMax > 0, "ProduceStorageMax must be above 0"),
            (slime.EvolveExpMax > 0, "EvolveExpMax must be above 0"),
            (!evolves || slime.EvolveFavorieFoodExp.Count > 0, "who evolves needs a favourite food"),
            (slime.EvolveFavorieFoodExp.Values.All(exp => exp > 1), "a favourite food gives at least 2 experience, or it is not shown"),
            (slime.GetInitialStatValue(EStatusType.Level) > 0, "without an initial Level it never grows"),
            (slime.GetInitialStatValue(EStatusType.Energy) > 0, "without initial Energy it starves at birth"),
            (slime.GetInitialStatValue(EStatusType.Fullness) > 0, "without initial Fullness it starves at birth"),
            (slime.PriceSell.GetValueOrDefault(EItemType.Gem) > 0, "it needs a price for selling"),
            (slime.AIPlanner.plans.Count > 0, "it has no plans"),
        ];
    }

    static IEnumerable<(bool, string)> Building(BuildingData building) =>
    [
        (building.BuildingDataOfNextLevel == null || building.BuildingLevelUpCost > 0, "a level-up must cost something"),
        (building.BuildingDataOfNextLevel is not { } next || next.BuildingLevel == building.BuildingLevel + 1, "it skips a level"),
    ];

    static IEnumerable<(bool, string)> Crop(CropData crop) =>
    [
        (crop.PlotCount > 0, "PlotCount 0 leaves the field empty after paying"),
        (crop.GrowRatePerSecond > 0, "it never gets ripe"),
        (crop.GrowResult != EItemType.None && crop.GrowResultCount > 0, "its harvest is empty"),
        (crop.nutrition > 0, "nutrition must be above 0"),
        (crop.SlimeAppearanceWeight.Count > 0, "it attracts no slime"),
        (crop.RequiredBuildingLevel.Count > 0, "it needs a farm level, or it counts as new again and again"),
        (HasAllLevels(crop.WateringGemPrice.Keys), "WateringGemPrice needs the farm levels 1 to 5"),
    ];

    static IEnumerable<(bool, string)> Food(FoodData food) =>
    [
        (food.nutrition > 0, "nutrition must be above 0"),
        (food.StoreBuildingType is EBuildingType.Windmill or EBuildingType.Restaurant, "without a StoreBuildingType nobody can pick it up"),
        (food.AttractTime > 0, "as bait it never catches"),
        (food.StoreBuildingType != EBuildingType.Restaurant || HasAllLevels(food.AttractProbability.Keys),
            "AttractProbability needs the farm levels 1 to 5"),
        (food.FoodType != FoodData.EFoodType.Dish || (food.CookingTime > 0 && food.CookingIngredients.Count > 0 && food.PriceRecipe1 > 0),
            "a dish needs ingredients, a cooking time and a price for its recipe"),
    ];

    static bool HasAllLevels(IEnumerable<int> levels) => Enumerable.Range(1, FarmLevels).All(levels.Contains);

    static bool IsUnique(IEnumerable<string> names) => names.GroupBy(name => name).All(group => group.Count() == 1);
}
