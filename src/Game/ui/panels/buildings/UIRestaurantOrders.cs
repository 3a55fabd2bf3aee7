namespace SlimeFarm;

/// <summary>What the kitchen has to do, in the order in which it does it.</summary>
public sealed class UIRestaurantOrders : UIComponentBase
{
    readonly PanelText _textNoCooking = new("Restaurant.NoOrders", Theme.Body, Theme.SoftInk);
    readonly RowPool<UIRestaurantCookingSlotItem> _cookingSlotPool;
    Data_BuildingRestaurant? _record;

    public UIRestaurantOrders()
    {
        var list = new Column
        {
            Spacing = Theme.CardGap, Align = Align.Stretch, Padding = new Edges(2, 6, 2, 30), Children = { _textNoCooking },
        };
        _cookingSlotPool = new RowPool<UIRestaurantCookingSlotItem>(list, static () => new UIRestaurantCookingSlotItem());
        Children.Add(new ScrollPane(list, endsInside: true) { Anchors = Anchors.Fill });
    }

    /// <summary>An order has given some pieces; tells where it is shown, and what it is.</summary>
    public Action<Control, EItemType>? Completed { get; set; }

    public override void Refresh(GameStage currentStage)
    {
        Forget();
        if (!currentStage.Data.Props.TryGetFirst(EBuildingType.Restaurant, out var restaurant))
            return;
        _record = currentStage.Data.Contents.Context.RestaurantController.GetOrAddInstanceData(restaurant.InstanceID)!;
        _record.OnCookingSlotUpdated += ShowOrders;
        _record.OnItemCompleted += OnItemCompleted;
        ShowOrders();
    }

    protected override void OnHidden() => Forget();

    void Forget()
    {
        if (_record == null)
            return;
        _record.OnCookingSlotUpdated -= ShowOrders;
        _record.OnItemCompleted -= OnItemCompleted;
    }

    void OnItemCompleted(CookingSlot slot, int count)
    {
        if (_cookingSlotPool.Taken.FirstOrDefault(row => row.CookingSlot == slot) is { } row)
            Completed?.Invoke(row, slot.ItemType);
    }

    /// <summary>Each card keeps its order as long as it may.</summary>
    void ShowOrders()
    {
        var orders = _record!.CookingSlotsList;
        while (_cookingSlotPool.Taken.Count > orders.Count)
            _cookingSlotPool.Release(_cookingSlotPool.Taken[^1]);
        for (var i = 0; i < orders.Count; i++)
            (i < _cookingSlotPool.Taken.Count ? _cookingSlotPool.Taken[i] : _cookingSlotPool.Get()).Setup(orders[i]);
        _textNoCooking.Visible = orders.Count == 0;
    }
}
