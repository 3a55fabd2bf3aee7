namespace SlimeFarm;

/// <summary>
/// Every dish there is: what the kitchen knows first, and of that what is in stock. At night there is a board instead.
/// </summary>
public sealed class UIRestaurantMenu : UIComponentBase, IUpdate
{
    static readonly int[] Amounts = [1, 10, 100];

    readonly TabBar _toggleProductMultiple = new([.. Amounts.Select(static amount => $"x {amount}")]) { OwnAlign = Align.Center };
    readonly RowPool<UIRestaurantFoodItem> _foodPool;
    readonly Text _textRemainTimeToOpen = new() { Style = Theme.Name, Color = Theme.Ink };
    readonly ScrollPane _menu;
    readonly EmptyPage _closed = new("UI/night", "Restaurant.ClosedAtNight") { Visible = false };
    int _remains;
    int _productMultiple = 1;
    FoodData[] _foods = [];
    GameItemInventory? _materials;

    public UIRestaurantMenu()
    {
        var list = new Column { Spacing = Theme.CardGap, Align = Align.Stretch, Padding = new Edges(2, 6, 2, 30) };
        _foodPool = new RowPool<UIRestaurantFoodItem>(list, static () => new UIRestaurantFoodItem());
        _menu = new ScrollPane(list) { Anchors = Anchors.Fill };
        _closed.Add(new Row
        {
            Spacing = 12, Align = Align.Center,
            Children = { new PanelText("Restaurant.OpensIn", Theme.Notice, Theme.SoftInk), _textRemainTimeToOpen },
        });
        Children.Add(new Column
        {
            Anchors = Anchors.Fill, Spacing = 10, Align = Align.Stretch,
            Children =
            {
                new Row
                {
                    Height = 56, Align = Align.Center, Padding = new Edges(0, 0, 30, 0),
                    Children = { new PanelText("Restaurant.Menu", Theme.Name), new Control { Grow = 1 }, _toggleProductMultiple },
                },
                new Control { Grow = 1, Children = { _menu, _closed } },
            },
        });
        foreach (var (tab, amount) in _toggleProductMultiple.Tabs.Zip(Amounts))
            tab.Name = $"Amount{amount}";
        _toggleProductMultiple.Changed = index => SetProductMultiple(Amounts[index]);
    }

    public void Update()
    {
        if (CurrentStage is not { Data.Player.Context.InGameTime: var clock, Logic.DayNightSystemInstance: var day })
            return;
        _closed.Visible = clock.GetPhase() == EDayPhase.Night;
        _menu.Visible = _toggleProductMultiple.Visible = !_closed.Visible;
        var remains = (int)MathF.Ceiling(clock.GetRemainNightTime() / day.Speed);
        if (!_closed.Visible || remains == _remains)
            return;
        _remains = remains;
        _textRemainTimeToOpen.Value = TimeUtils.GetRemainTimeStringLocalized(_remains);
    }

    public override void Refresh(GameStage currentStage)
    {
        _foodPool.ReleaseAll();
        foreach (var food in _foods)
            _foodPool.Get().Setup(Describe(food, currentStage));
    }

    /// <summary>Dishes keep their places as long as the player looks at them.</summary>
    protected override void OnShown()
    {
        if (CurrentStage is not { } stage)
            return;
        var farm = stage.Data;
        var saved = Array.IndexOf(Amounts, farm.UISetting.Context.RestaurantMultipleRequest.Value);
        if (saved >= 0)
        {
            _toggleProductMultiple.Tabs[saved].SetSilently(true);
            _productMultiple = Amounts[saved];
        }
        SetupMenu(stage);
        base.OnShown();
    }

    void OnItemCountUpdated(EItemType type, int count) => RefreshForce();

    void SetupMenu(GameStage stage)
    {
        var farm = stage.Data;
        var materials = _materials = farm.Contents.Context.RestaurantController.GetMaterialsInventory();
        ListenWhileShown(
            () => materials?.OnItemCountUpdated += OnItemCountUpdated, () => materials?.OnItemCountUpdated -= OnItemCountUpdated);
        _foods =
        [
            .. farm.MasterData.FoodData.DataList
                .Where(static food => food is { IsEdible: true, CookingTime: > 0, nutrition: > 0, CookingIngredients.Count: > 0 }),
        ];
        if (_materials == null)
            return;
        _foods =
        [
            .. _foods.Select(food => Describe(food, stage))
                .OrderBy(static item => item.IsLockedForRecipe)
                .ThenByDescending(static item => item.HasEverything)
                .ThenByDescending(static item => item.FoodData.nutrition)
                .ThenBy(static item => item.FoodData.CookingTime)
                .Select(static item => item.FoodData),
        ];
    }

    UIRestaurantFoodItem.ItemData Describe(FoodData food, GameStage stage) => new(
        food, _productMultiple, _materials, !stage.Data.Contents.Context.RestaurantController.HasRecipe(food.ItemType), stage.GetLevel(),
        stage.Data.Player.Context.Inventory.GetItemCount(EItemType.Gem), stage.Logic.GetCookingSeconds(food, _productMultiple));

    void SetProductMultiple(int multiple)
    {
        _productMultiple = multiple;
        CurrentStage?.Data.UISetting.Context.SetRestaurantMultipleRequest(multiple);
        RefreshForce();
    }
}
