namespace SlimeFarm;

/// <summary>One food to buy.</summary>
public sealed class UIShopFoodItem : PictureCell
{
    readonly Price _price;
    FoodData? _food;

    public UIShopFoodItem() : this(new Price(22)) { }

    UIShopFoodItem(Price price) : base(price)
    {
        _price = price;
        Clicked = () =>
            UIMessageBroker.Publish(new BM_UICommonShopFoodContainer(BM_UICommonShopFoodContainer.ECommand.PurchaseFood, _food));
    }

    public void Setup(FoodData food, int ownedGems)
    {
        _food = food;
        Name = "BuyFood" + food.name;
        Show(food);
        _price.Set(food.GetPricePurhcaseByGem(), ownedGems);
        Tip = UIInventoryFoodItem.Describe(food);
    }
}
