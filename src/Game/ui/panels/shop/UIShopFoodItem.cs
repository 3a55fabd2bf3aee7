namespace SlimeFarm;

/// <summary>One food to buy.</summary>
public sealed class UIShopFoodItem : ShopCell<UIShopFoodItem, UIShopFoodItem.FoodItemData>
{
    public static string Describe(FoodData food) =>
        $"{food.GetObjectDesc()}\n{GameLocalization.GetProp_Building("Nutrition")}: {food.nutrition:0}";

    /// <summary>1 fills the well.</summary>
    public void SetIconScale(float scale) => Well.Picture.Scale = new Vector2(Math.Max(0.01f, scale));

    protected override void Fill(FoodItemData itemData)
    {
        var food = itemData.Data;
        Name = "BuyFood" + food.name;
        Show(food);
        Price.Set(food.GetPricePurhcaseByGem(), itemData.OwnedGems);
        Tip = new UIToolTipTrigger(food.GetObjectName(), Describe(food)) { CustomData = new(Food: food) };
    }

    /// <summary>A food on sale; the player's gems decide the colour of its price.</summary>
    public sealed record FoodItemData(FoodData Data, int OwnedGems) : Offer;
}
