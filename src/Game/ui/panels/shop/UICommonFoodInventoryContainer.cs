namespace SlimeFarm;

/// <summary>The food that buildings keep. It follows their stores while it is on screen.</summary>
public sealed class UICommonFoodInventoryContainer : UIComponentBase
{
    readonly Control _goNotiEmptyInventory;
    readonly Grid _gridView = PictureCell.NewGrid();
    readonly RowPool<UIInventoryFoodItem> _cells;
    readonly List<GameItemInventory> _stores = [];

    /// <param name="emptyKey">Of the text that stands there while the stores are empty.</param>
    public UICommonFoodInventoryContainer(string emptyKey = "Feed.NothingInStock") : this(new PanelText(emptyKey, Theme.Body, Theme.SoftInk)) { }

    /// <param name="whenEmpty">Stands there while the stores are empty.</param>
    public UICommonFoodInventoryContainer(Control whenEmpty)
    {
        Add(_gridView);
        _goNotiEmptyInventory = Add(whenEmpty);
        _cells = new RowPool<UIInventoryFoodItem>(_gridView, static () => new UIInventoryFoodItem());
    }

    public IReadOnlyList<EBuildingType> Keepers { get; init; } = [EBuildingType.Windmill, EBuildingType.Restaurant];

    public int Columns
    {
        init => _gridView.Columns = value;
    }

    /// <summary>Where a food is shown; the whole container when it is not.</summary>
    public Control FindCell(EItemType type) => _cells.Taken.FirstOrDefault(cell => cell.Food?.ItemType == type) ?? (Control)this;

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
