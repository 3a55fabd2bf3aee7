namespace SlimeFarm;

/// <summary>One food to buy.</summary>
public sealed class UIShopFoodItem : PictureCell
{
    readonly Price _price;

    public UIShopFoodItem() : this(new Price(Theme.SmallestLetters)) { }

    UIShopFoodItem(Price price) : base(price)
    {
        _price = price;
        Clicked = OnClick_Item;
    }

    public event Action<UIShopFoodItem>? OnEventClickItem;

    public FoodItemData? ItemData { get; private set; }

    public static string Describe(FoodData food) =>
        $"{food.GetObjectDesc()}\n{GameLocalization.GetProp_Building("Nutrition")} : {food.nutrition:0}";

    /// <summary>1 fills the well.</summary>
    public void SetIconScale(float scale) => Well.Picture.Scale = new Vector2(Math.Max(0.01f, scale));

    public void Refresh(FoodItemData itemData)
    {
        ItemData = itemData;
        var food = itemData.Data;
        Name = "BuyFood" + food.name;
        Show(food);
        _price.Set(food.GetPricePurhcaseByGem(), itemData.OwnedGems);
        IsSelected = itemData.Selected;
        this.KeepTip(new UIToolTipTrigger(food.GetObjectName(), Describe(food)) { CustomData = new(Food: food) });
    }

    public void OnClick_Item()
    {
        OnEventClickItem?.Invoke(this);
        IsSelected = ItemData?.Selected == true;
    }

    /// <summary>A food on sale; the player's gems decide the colour of its price.</summary>
    public sealed record FoodItemData(FoodData Data, int OwnedGems)
    {
        public bool Selected { get; set; }
    }
}
