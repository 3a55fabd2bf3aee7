namespace SlimeFarm;

/// <summary>Food to buy, the cheapest first. Better things are sold when the farm has some days behind it.</summary>
public abstract class FoodShopGrid : UIComponentBase
{
    readonly Grid _gridView = PictureCell.NewGrid();
    readonly RowPool<UIShopFoodItem> _cells;

    protected FoodShopGrid()
    {
        Children.Add(_gridView);
        _cells = new RowPool<UIShopFoodItem>(_gridView, () => new UIShopFoodItem().With(cell => cell.OnEventClickItem += OnClickItem));
    }

    public int Columns
    {
        init => _gridView.Columns = value;
    }

    public int ItemCount => _cells.Taken.Count;

    public override void Refresh(GameStage currentStage)
    {
        var player = currentStage.Data.Player.Context;
        var foods = currentStage.Data.MasterData.FoodData.DataList
            .Where(food => food is { IsPurchaseable: true, IsEdible: true } && Sells(food)
                && food.RequireGameDaysForPurchase <= player.InGameTime.DayIndex)
            .OrderBy(static food => food.GetPricePurhcaseByGem())
            .ThenBy(static food => food.SortingOrderForList);
        _cells.ReleaseAll();
        foreach (var food in foods)
            _cells.Get().Refresh(new UIShopFoodItem.FoodItemData(food, player.Inventory.GetItemCount(EItemType.Gem)));
    }

    protected abstract bool Sells(FoodData food);

    protected abstract void OnClickItem(UIShopFoodItem item);
}
