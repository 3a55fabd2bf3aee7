namespace SlimeFarm;

/// <summary>Something to eat: a harvested crop or a dish with its recipe.</summary>
public sealed class FoodData : StagePropData
{
    public enum EFoodType { Dish, Vegetable }

    /// <summary>Fullness points of a whole piece.</summary>
    public float nutrition { get; set; }

    /// <summary>Where it is kept once picked up: the windmill for crops, the restaurant for dishes.</summary>
    public EBuildingType StoreBuildingType { get; set; }

    public EFoodType FoodType { get; set; }

    public bool IsEdible { get; set; } = true;

    /// <summary>Ingredients are not sold in the crop shop.</summary>
    public bool IsIngredients { get; set; }

    public int RequireGameDaysForPurchase { get; set; } = 1;

    /// <summary>Seconds until it spoils; 0 never does.</summary>
    public float MaxLifeTime { get; set; } = 900;

    /// <summary>What the eater gets for eating up.</summary>
    public Dictionary<EItemType, int> ItemRewardsWhenEatComplete { get; set; } = [];

    /// <summary>Seconds until it catches a slime as bait.</summary>
    public float AttractTime { get; set; } = 240;

    /// <summary>By farm level: the chance that a wild slime comes for one piece.</summary>
    public Dictionary<int, float> AttractProbability { get; set; } = [];

    public Dictionary<EItemType, int> CookingIngredients { get; set; } = [];

    public float CookingTime { get; set; }

    /// <summary>Pieces that one cooking gives.</summary>
    public int CookingCount { get; set; } = 1;

    /// <summary>Farm level from which the recipe is sold.</summary>
    public int LimitFarmLevel { get; set; } = 1;

    public int PriceRecipe1 { get; set; }

    public override string TextTable => "Item";
}
