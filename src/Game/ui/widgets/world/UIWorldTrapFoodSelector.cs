namespace SlimeFarm;

/// <summary>Over an empty trap: the dishes of the restaurant that can be its bait, and the choice to do without.</summary>
public sealed class UIWorldTrapFoodSelector : UIWorldBuildingMenuBase
{
    const int FewestColumns = 2, MostColumns = 5, MostRows = 2;

    /// <summary>What is seen of the next row shows that there is more.</summary>
    const float Rest = 36;

    static readonly Vector2 Cell = new(93, 118), Spacing = new(22, 8);

    readonly GameStageContext _ctx;
    readonly Caption _hint = new() { OwnAlign = Align.Center };
    readonly Grid _foods = new() { Cell = Cell, Spacing = Spacing, Padding = new Edges(4, 12, 4, 12) };
    readonly BaitSheet _sheet;
    readonly JellyButton _buttonNoUseFood = new() { Name = "Trap.NoBait", OwnAlign = Align.Center };
    GameItemInventory? _stock;

    public UIWorldTrapFoodSelector(GameStageContext ctx)
    {
        _ctx = ctx;
        _sheet = new BaitSheet(_foods) { OwnAlign = Align.Center };
        Buttons.Add(new Column { Spacing = 10, Children = { _hint, _sheet, _buttonNoUseFood } });
        _buttonNoUseFood.Clicked = () => Choose(null);
    }

    /// <summary>The bait, or none, and how long the trap has waited already.</summary>
    public event Action<FoodData?, float>? OnEventFoodSelected;

    public override void Show()
    {
        var stock = _stock = _ctx.Data.Props.FindStanding(EBuildingType.Restaurant)?.Inventory;
        ListenWhileShown(() => stock?.OnItemCountUpdated += OnItemCountUpdated, () => stock?.OnItemCountUpdated -= OnItemCountUpdated);
        _foods.Children.Clear();
        foreach (var (type, count) in _stock?.Items ?? [])
        {
            if (_ctx.Data.MasterData.FoodData.GetFood(type) is { } food)
                _foods.Add(new UITrapFoodItem(food, count) { Clicked = () => Take(food) });
        }
        Fit(_foods.Children.Count);
        base.Show();
        Refresh();
    }

    public override void Refresh()
    {
        var time = TimeUtils.GetRemainTimeString((int)StagePropBuilding_SlimeTrap.AttractTimeWithoutFood);
        _hint.Value = GameLocalization.Get("Panel", _stock?.GetTotalCount() > 0 ? "Trap.ChooseABait" : "Trap.DishesAreBait");
        _buttonNoUseFood.Label = GameLocalization.Get("Panel", "Trap.NoBait", new TextArgs { ["time"] = time });
    }

    void Fit(int foods)
    {
        _sheet.Visible = foods > 0;
        _foods.Columns = Math.Clamp(foods, FewestColumns, MostColumns);
        var rows = (foods + MostColumns - 1) / MostColumns;
        var shown = Math.Min(rows, MostRows) * (Cell.Y + Spacing.Y) - Spacing.Y + _foods.Padding.Sum.Y + BaitSheet.Rims;
        _sheet.Width = _foods.Measure(float.PositiveInfinity).X + BaitSheet.Sides;
        _sheet.Height = rows > MostRows ? shown + Rest : shown;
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

    /// <summary>Scrolls, so that a full kitchen hides neither the trap nor the farm.</summary>
    sealed class BaitSheet : ChoiceSheet
    {
        const float Rim = 4, Side = ScrollPane.ThumbRoom + 6;

        public BaitSheet(Control foods) =>
            Add(new ScrollPane(foods) { Anchors = Anchors.Fill, Margin = new Edges(Side, Rim, Side - ScrollPane.ThumbRoom, Rim) });

        public static float Sides => 2 * Side;

        public static float Rims => 2 * Rim + ScrollPane.AboveRim;
    }
}
