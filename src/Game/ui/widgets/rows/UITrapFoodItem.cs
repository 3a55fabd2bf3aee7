namespace SlimeFarm;

/// <summary>A dish that can be a trap's bait, and how many of it there are.</summary>
public sealed class UITrapFoodItem(FoodData food, GameItemInventory stock) : CaptionedButton(food.icon?.Key ?? "Food/" + food.name, food.title)
{
    protected override string Text => $"x{stock.GetItemCount(food.ItemType)}";

    protected override void OnShown()
    {
        base.OnShown();
        stock.OnItemCountUpdated += OnItemCountUpdated;
    }

    protected override void OnHidden() => stock.OnItemCountUpdated -= OnItemCountUpdated;

    void OnItemCountUpdated(EItemType type, int count)
    {
        if (type == food.ItemType)
            Refresh();
    }
}
