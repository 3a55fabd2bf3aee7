namespace SlimeFarm;

/// <summary>
/// Every dish there is: what can be cooked first, then what can be learned, then what is still to come. At night there is a board instead.
/// </summary>
public sealed class UIRestaurantMenu : UIComponentBase, IUpdate
{
    static readonly int[] Amounts = [1, 10, 100];

    readonly TabBar _toggleProductMultiple = new([.. Amounts.Select(static amount => $"x {amount}")]) { OwnAlign = Align.Center };
    readonly RowPool<UIRestaurantFoodItem> _foodPool;
    readonly Text _textRemainTimeToOpen = new() { Style = Theme.PanelTitle, Color = Theme.White };
    readonly ScrollPane _menu;
    readonly InkGlass _closed;
    int _remains;
    FoodData[] _foods = [];
    GameItemInventory? _materials;

    public UIRestaurantMenu()
    {
        var list = new Column { Spacing = Theme.CardGap, Align = Align.Stretch, Padding = new Edges(2, 6, 2, 30) };
        _foodPool = new RowPool<UIRestaurantFoodItem>(list, static () => new UIRestaurantFoodItem());
        _menu = new ScrollPane(list) { Anchors = Anchors.Fill };
        _closed = new InkGlass
        {
            Anchors = Anchors.Fill, Margin = new Edges(0, 0, 28, 28), Corner = Theme.CardCorner, Visible = false,
            Children =
            {
                new Column
                {
                    Align = Align.Center, Spacing = 10,
                    Children =
                    {
                        new Image("UI/night") { Size = new Vector2(120) },
                        new PanelText("Restaurant.ClosedAtNight", Theme.PanelTitle, Theme.White),
                        new PanelText("Restaurant.OpensIn", Theme.Body, Theme.InkGlassText), _textRemainTimeToOpen,
                    },
                },
            },
        };
        Children.Add(new Column
        {
            Anchors = Anchors.Fill, Spacing = 10, Align = Align.Stretch,
            Children =
            {
                new Row
                {
                    Align = Align.Center, Padding = new Edges(0, 0, 30, 0),
                    Children = { new PanelText("Restaurant.Menu", Theme.Name), new Control { Grow = 1 }, _toggleProductMultiple },
                },
                new Control { Grow = 1, Children = { _menu, _closed } },
            },
        });
        foreach (var (tab, amount) in _toggleProductMultiple.Tabs.Zip(Amounts))
            tab.Name = $"Amount{amount}";
        _toggleProductMultiple.Changed = ChangeAmount;
    }

    public void Update()
    {
        if (CurrentStage?.Data.Player.Context.InGameTime is not { } clock)
            return;
        _closed.Visible = clock.GetPhase() == EDayPhase.Night;
        _menu.Visible = !_closed.Visible;
        if (!_closed.Visible || clock.GetRemainNightTime() == _remains)
            return;
        _remains = clock.GetRemainNightTime();
        _textRemainTimeToOpen.Value = TimeUtils.GetRemainTimeStringLocalized(_remains);
    }

    public override void Refresh(GameStage currentStage)
    {
        var farm = currentStage.Data;
        var recipes = farm.Contents.Context.RestaurantController;
        var farmLevel = farm.Props.GetBuildingHighestLevel(EBuildingType.FarmHouse);
        var gems = farm.Player.Context.Inventory.GetItemCount(EItemType.Gem);
        var amount = farm.UISetting.Context.RestaurantMultipleRequest.Value;
        _toggleProductMultiple.Tabs[Math.Max(0, Array.IndexOf(Amounts, amount))].SetSilently(true);
        _foodPool.ReleaseAll();
        foreach (var food in _foods)
        {
            _foodPool.Get().Setup(new UIRestaurantFoodItem.ItemData(
                food, amount, _materials, !recipes.HasRecipe(food.ItemType), farmLevel < food.LimitFarmLevel, gems));
        }
    }

    /// <summary>Dishes keep their places as long as the player looks at them.</summary>
    protected override void OnShown()
    {
        if (CurrentStage is not { } stage)
            return;
        var recipes = stage.Data.Contents.Context.RestaurantController;
        _materials = recipes.GetMaterialsInventory();
        if (_materials != null)
            _materials.OnItemCountUpdated += OnItemCountUpdated;
        _foods =
        [
            .. stage.Data.MasterData.FoodData.DataList
                .Where(static food => food is { IsEdible: true, CookingTime: > 0, nutrition: > 0, CookingIngredients.Count: > 0 })
                .OrderByDescending(food => recipes.HasRecipe(food.ItemType))
                .ThenBy(static food => food.LimitFarmLevel)
                .ThenByDescending(food => food.CookingIngredients.All(need => _materials?.HasItem(need.Key, need.Value) == true))
                .ThenByDescending(static food => food.nutrition)
                .ThenBy(static food => food.CookingTime),
        ];
        base.OnShown();
    }

    protected override void OnHidden()
    {
        if (_materials != null)
            _materials.OnItemCountUpdated -= OnItemCountUpdated;
    }

    void OnItemCountUpdated(EItemType type, int count) => RefreshForce();

    void ChangeAmount(int index)
    {
        CurrentStage?.Data.UISetting.Context.SetRestaurantMultipleRequest(Amounts[index]);
        RefreshForce();
    }
}
