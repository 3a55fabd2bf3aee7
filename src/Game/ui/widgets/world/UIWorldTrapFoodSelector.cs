namespace SlimeFarm;

/// <summary>Over an empty trap: the dishes of the restaurant that can be its bait, and the choice to do without.</summary>
public sealed class UIWorldTrapFoodSelector : UIWorldMenuBase
{
    const int FewestColumns = 2, MostColumns = 5;

    readonly Grid _foods = new() { Cell = new Vector2(93, 118), Spacing = new Vector2(15, 8) };
    readonly CaptionedButton _buttonNoUseFood = new("UI/glyph-close", "Trap.NoBait");

    StagePropBuilding_SlimeTrap? _trap;
    GameStageContext? _ctx;

    public UIWorldTrapFoodSelector()
    {
        Buttons.Align = Align.End;
        Buttons.Add(_foods);
        Buttons.Add(_buttonNoUseFood);
        _buttonNoUseFood.Clicked = () => SetFood(null);
    }

    GameItemInventory? Stock =>
        _ctx!.Data.Props.TryGetFirst(EBuildingType.Restaurant, out var restaurant) && restaurant.IsInstalled ? restaurant.Inventory : null;

    public void Setup(StagePropBuilding_SlimeTrap trap, GameStageContext ctx)
    {
        (_trap, _ctx) = (trap, ctx);
        _foods.Children.Clear();
        if (Stock?.TryGetAllFoodData(out var foods) == true)
        {
            foreach (var food in foods)
                _foods.Add(new UITrapFoodItem(food, Stock) { Clicked = () => Take(food) });
        }
        _foods.Columns = Math.Clamp(_foods.Children.Count, FewestColumns, MostColumns);
        _foods.Visible = _foods.Children.Count > 0;
    }

    /// <summary>A guest of the restaurant may have been quicker.</summary>
    void Take(FoodData food)
    {
        if (Stock?.ConsumeItem(food.ItemType, 1) == true)
            SetFood(food);
        else
            _ctx!.UI.NpcNoti.NotEnoughFoods();
    }

    void SetFood(FoodData? food)
    {
        _trap!.SetFoodInTrap(food, 0);
        Hide();
    }
}
