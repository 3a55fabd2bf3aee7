namespace SlimeFarm;

/// <summary>Dishes to buy.</summary>
public sealed class UICommonShopFoodContainer : FoodShopGrid
{
    protected override bool Sells(FoodData food) => food.StoreBuildingType == EBuildingType.Restaurant;

    protected override void OnClickItem(UIShopFoodItem item) =>
        UIMessageBroker.Publish(new BM_UICommonShopFoodContainer(BM_UICommonShopFoodContainer.ECommand.PurchaseFood, item.ItemData!.Data));
}
