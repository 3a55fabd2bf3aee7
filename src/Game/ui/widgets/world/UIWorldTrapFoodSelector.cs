namespace SlimeFarm;

/// <summary>Over an empty trap: the dishes of the restaurant that can be its bait, and the choice to do without.</summary>
public sealed class UIWorldTrapFoodSelector : UIWorldBuildingMenuBase
{
    const int FewestColumns = 2, MostColumns = 5;

    readonly GameStageContext _ctx;
    readonly Caption _hint = new() { OwnAlign = Align.Center };
    readonly Grid _foods = new() { Cell = new Vector2(93, 118), Spacing = new Vector2(15, 8), OwnAlign = Align.Center };
    readonly JellyButton _buttonNoUseFood = new() { Name = "Trap.NoBait", OwnAlign = Align.Center };
    GameItemInventory? _stock;

    public UIWorldTrapFoodSelector(GameStageContext ctx)
    {
        _ctx = ctx;
        Buttons.Add(new Column { Spacing = 10, Children = { _hint, _foods, _buttonNoUseFood } });
        _buttonNoUseFood.Clicked = () => Choose(null);
    }

    /// <summary>The bait, or none, and how long the trap has waited already.</summary>
    public event Action<FoodData?, float>? OnEventFoodSelected;

    public override void Show()
    {
        _ctx.Data.Props.TryGetFirst(EBuildingType.Restaurant, out var restaurant);
        Listen(restaurant is { IsInstalled: true } ? restaurant.Inventory : null);
        _foods.Children.Clear();
        foreach (var (type, count) in _stock?.Items ?? [])
        {
            if (_ctx.Data.MasterData.FoodData.GetFood(type) is { } food)
                _foods.Add(new UITrapFoodItem(food, count) { Clicked = () => Take(food) });
        }
        _foods.Columns = Math.Clamp(_foods.Children.Count, FewestColumns, MostColumns);
        _foods.Visible = _foods.Children.Count > 0;
        base.Show();
        Refresh();
    }

    public override void Refresh()
    {
        var time = TimeUtils.GetRemainTimeString((int)StagePropBuilding_SlimeTrap.AttractTimeWithoutFood);
        _hint.Value = GameLocalization.Get("Panel", _foods.Visible ? "Trap.ChooseABait" : "Trap.DishesAreBait");
        _buttonNoUseFood.Label = GameLocalization.Get("Panel", "Trap.NoBait", new TextArgs { ["time"] = time });
    }

    protected override void OnHidden() => Listen(null);

    void Listen(GameItemInventory? stock)
    {
        _stock?.OnItemCountUpdated -= OnItemCountUpdated;
        _stock = stock;
        _stock?.OnItemCountUpdated += OnItemCountUpdated;
    }

    void OnItemCountUpdated(EItemType type, int count) =>
        _foods.Children.OfType<UITrapFoodItem>().FirstOrDefault(row => row.FoodData.ItemType == type)?.SetCount(count);

    /// <summary>A guest of the restaurant may have been quicker.</summary>
    void Take(FoodData food)
    {
        if (_stock?.ConsumeItem(food.ItemType, 1) == true)
            Choose(food);
        else
            _ctx.UI.NpcNoti.NotEnoughFoods();
    }

    void Choose(FoodData? food)
    {
        OnEventFoodSelected?.Invoke(food, 0);
        Hide();
    }
}
