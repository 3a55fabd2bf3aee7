namespace SlimeFarm;

/// <summary>A food that a slime loves; its name is in the tooltip.</summary>
public sealed class UIFavoriteFoodItem : Image
{
    public UIFavoriteFoodItem() => Size = new Vector2(48);

    public FoodData? FoodData { get; private set; }

    public UIToolTipTrigger ToolTipTrigger { get; private set; } = new("");

    public void Setup(FoodData food)
    {
        (FoodData, Sprite) = (food, food.icon);
        Tip = ToolTipTrigger = new UIToolTipTrigger("") { CustomDescription = food.GetObjectName() };
    }
}
