namespace SlimeFarm;

/// <summary>Buys the food in the payload, which the next clicks put down on the farm.</summary>
public sealed record BM_UICommonShopFoodContainer(BM_UICommonShopFoodContainer.ECommand Command, object? Payload) : BM_MobileBase(Payload)
{
    public enum ECommand { None, PurchaseFood }
}

/// <summary>The same from the shop of crops.</summary>
public sealed record BM_UICommonShopFoodCropContainer(BM_UICommonShopFoodCropContainer.ECommand Command, object? Payload)
    : BM_MobileBase(Payload)
{
    public enum ECommand { None, PurchaseFood }
}

/// <summary>Takes food out of a building's store, to be put down on the farm.</summary>
public sealed record BM_TakeFoodOut(GameItemInventory Store, FoodData Food) : BM_Base;
