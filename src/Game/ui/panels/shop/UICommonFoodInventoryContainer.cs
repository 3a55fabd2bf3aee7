namespace SlimeFarm;

/// <summary>What the windmill and the restaurant keep. It follows their stores while it is on screen.</summary>
public sealed class UICommonFoodInventoryContainer : UIComponentBase
{
    static readonly EBuildingType[] Keepers = [EBuildingType.Windmill, EBuildingType.Restaurant];

    readonly PanelText _goNotiEmptyInventory = new("Feed.NothingInStock", Theme.Body, Theme.SoftInk);
    readonly Grid _gridView = PictureCell.NewGrid();
    readonly RowPool<UIInventoryFoodItem> _cells;
    readonly List<GameItemInventory> _stores = [];

    public UICommonFoodInventoryContainer()
    {
        Children.Add(new Column { Children = { _gridView, _goNotiEmptyInventory } });
        _cells = new RowPool<UIInventoryFoodItem>(_gridView, static () => new UIInventoryFoodItem());
    }

    public override void Refresh(GameStage currentStage)
    {
        Forget();
        _cells.ReleaseAll();
        foreach (var kind in Keepers)
        {
            if (currentStage.Data.Props.TryGetFirst(kind, out var keeper))
                Show(keeper.Inventory);
        }
        _gridView.Visible = _cells.Taken.Count > 0;
        _goNotiEmptyInventory.Visible = _cells.Taken.Count == 0;
    }

    protected override void OnHidden() => Forget();

    void Show(GameItemInventory store)
    {
        store.OnItemCountUpdated += OnItemCountUpdated;
        _stores.Add(store);
        if (!store.TryGetAllFoodData(out var foods))
            return;
        foreach (var food in foods)
            _cells.Get().Setup(store, food);
    }

    void Forget()
    {
        foreach (var store in _stores)
            store.OnItemCountUpdated -= OnItemCountUpdated;
        _stores.Clear();
    }

    void OnItemCountUpdated(EItemType type, int count) => RefreshForce();
}
