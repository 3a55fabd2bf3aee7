namespace SlimeFarm;

/// <summary>Crops to buy, without those that are only good for cooking.</summary>
public sealed class UICommonShopFoodCropContainer : FoodShopGrid
{
    protected override bool Sells(FoodData food) =>
        food is { FoodType: FoodData.EFoodType.Vegetable, IsIngredients: false, StoreBuildingType: EBuildingType.Windmill };

    protected override void OnClickItem(UIShopFoodItem item) =>
        UIMessageBroker.Publish(
            new BM_UICommonShopFoodCropContainer(BM_UICommonShopFoodCropContainer.ECommand.PurchaseFood, item.ItemData!.Data));
}
