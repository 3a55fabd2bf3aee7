namespace SlimeFarm;

/// <summary>Teaches the kitchen a dish.</summary>
public sealed record BM_RestaurantBuyRecipe(FoodData FoodData) : BM_Base;

/// <summary>Orders a dish, cooked so many times.</summary>
public sealed record BM_RestaurantStartCooking(FoodData FoodData, int ProductAmount) : BM_Base;

/// <summary>Takes an order back.</summary>
public sealed record BM_RestaurantCancelCooking(CookingSlot CookingSlot) : BM_Base;
