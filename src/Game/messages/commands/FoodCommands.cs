namespace SlimeFarm;

/// <summary>Buys food, which the next clicks put down on the farm.</summary>
public sealed record BM_PurchaseFood(FoodData Food) : BM_Base;

/// <summary>Takes food out of a building's store, to be put down on the farm.</summary>
public sealed record BM_TakeFoodOut(GameItemInventory Store, FoodData Food) : BM_Base;
