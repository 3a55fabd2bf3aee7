namespace SlimeFarm;

/// <summary>Food to buy, the cheapest first. Better things are sold when the farm has some days behind it.</summary>
public sealed class UICommonShopFoodContainer : UIComponentBase
{
    readonly Grid _gridView = PictureCell.NewGrid();
    readonly RowPool<UIShopFoodItem> _cells;

    public UICommonShopFoodContainer()
    {
        Children.Add(_gridView);
        _cells = new RowPool<UIShopFoodItem>(_gridView, static () => new UIShopFoodItem());
    }

    public int Columns
    {
        init => _gridView.Columns = value;
    }

    public override void Refresh(GameStage currentStage)
    {
        var player = currentStage.Data.Player.Context;
        var foods = currentStage.Data.MasterData.FoodData.DataList
            .Where(food => food is { IsPurchaseable: true, IsEdible: true, IsIngredients: false }
                && food.RequireGameDaysForPurchase <= player.InGameTime.DayIndex)
            .OrderBy(static food => food.GetPricePurhcaseByGem())
            .ThenBy(static food => food.SortingOrderForList);
        _cells.ReleaseAll();
        foreach (var food in foods)
            _cells.Get().Setup(food, player.Inventory.GetItemCount(EItemType.Gem));
    }
}
