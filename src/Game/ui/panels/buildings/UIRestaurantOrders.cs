namespace SlimeFarm;

/// <summary>What the kitchen has to do, in the order in which it does it.</summary>
public sealed class UIRestaurantOrders : UIComponentBase
{
    readonly PanelText _textNoCooking = new("Restaurant.NoOrders", Theme.Body, Theme.SoftInk);
    readonly RowPool<UIRestaurantCookingSlotItem> _cookingSlotPool;
    readonly ScrollPane _pane;
    Data_BuildingRestaurant? _record;
    GameItemInventory? _materials;

    public UIRestaurantOrders()
    {
        var list = new Column
        {
            Spacing = Theme.CardGap, Align = Align.Stretch, Padding = new Edges(2, 6, 2, 30), Children = { _textNoCooking },
        };
        _cookingSlotPool = new RowPool<UIRestaurantCookingSlotItem>(list, () => new UIRestaurantCookingSlotItem { Completed = Completed });
        _pane = Add(new ScrollPane(list) { Anchors = Anchors.Fill });
    }

    /// <summary>An order has given some pieces; tells where it is shown, what it is, and how many.</summary>
    public Action<Control, EItemType, int>? Completed { get; init; }

    /// <summary>Orders have come or gone, or were there when the page opened.</summary>
    public Action? Changed { get; init; }

    public override void Refresh(GameStage currentStage)
    {
        if (!currentStage.Data.Props.TryGetFirst(EBuildingType.Restaurant, out var restaurant))
            return;
        var kitchens = currentStage.Data.Contents.Context.RestaurantController;
        var (record, materials) = (_record, _materials) =
            (kitchens.GetOrAddInstanceData(restaurant.InstanceID)!, kitchens.GetMaterialsInventory());
        ListenWhileShown(
            () =>
            {
                record.OnCookingSlotUpdated += OnCookingSlotUpdated;
                materials?.OnItemCountUpdated += OnItemCountUpdated;
            },
            () =>
            {
                record.OnCookingSlotUpdated -= OnCookingSlotUpdated;
                materials?.OnItemCountUpdated -= OnItemCountUpdated;
            });
        SetupCookingSlots();
    }

    /// <summary>The page opens on the order that is on the stove.</summary>
    protected override void OnShown()
    {
        base.OnShown();
        _pane.Area.MoveTo(Vector2.Zero);
        if (_cookingSlotPool.Taken.Count > 0)
            Changed?.Invoke();
    }

    void OnItemCountUpdated(EItemType type, int count) => SetupCookingSlots();

    void OnCookingSlotUpdated()
    {
        var before = _cookingSlotPool.Taken.Count;
        SetupCookingSlots();
        Changed?.Invoke();
        if (_cookingSlotPool.Taken.Count <= before)
            return;
        LayoutNow(); // the new order may lie below what is seen of the list
        _pane.Area.Reveal(_cookingSlotPool.Taken[^1]);
    }

    /// <summary>Each card keeps its order as long as it may.</summary>
    void SetupCookingSlots()
    {
        var orders = _record!.CookingSlotsList;
        while (_cookingSlotPool.Taken.Count > orders.Count)
            _cookingSlotPool.Release(_cookingSlotPool.Taken[^1]);
        for (var i = 0; i < orders.Count; i++)
        {
            Services.Get<MasterData>().FoodData.TryGetData(orders[i].FoodGuid, out var food);
            var row = i < _cookingSlotPool.Taken.Count ? _cookingSlotPool.Taken[i] : _cookingSlotPool.Get();
            row.Setup(new UIRestaurantCookingSlotItem.ItemData(_record, orders[i], food, _materials));
        }
        _textNoCooking.Visible = orders.Count == 0;
    }
}
