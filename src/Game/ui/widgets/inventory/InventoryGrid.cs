namespace SlimeFarm;

/// <summary>The food that a building keeps. It follows the store while it is on screen; a click takes a food out to be served.</summary>
public abstract class InventoryGrid : UIComponentBase
{
    readonly EBuildingType _keeper;
    readonly Control _goNotiEmptyInventory;
    readonly Grid _gridView = PictureCell.NewGrid();
    readonly RowPool<UIGameInventoryItem> _cells;
    GameItemInventory? _store;

    /// <param name="keeper">The kind of building.</param>
    /// <param name="whenEmpty">Stands there while the store is empty.</param>
    protected InventoryGrid(EBuildingType keeper, Control whenEmpty)
    {
        _keeper = keeper;
        Add(_gridView);
        _goNotiEmptyInventory = Add(whenEmpty);
        _cells = new RowPool<UIGameInventoryItem>(_gridView, static () => new UIGameInventoryItem());
    }

    public int Columns
    {
        init => _gridView.Columns = value;
    }

    /// <summary>Something has come in or gone out.</summary>
    public Action? Changed { get; init; }

    /// <summary>Where a food is shown, in pixels of the window; the middle of the grid when it is not.</summary>
    public Vector2 FindPlaceOf(EItemType type) =>
        _cells.Taken.FirstOrDefault(cell => cell.ItemData?.ItemType == type)?.IconWorldPosition ?? ToScreen(Size / 2);

    public override void Refresh(GameStage currentStage)
    {
        var store = _store = currentStage.Data.Props.TryGetFirst(_keeper, out var building) ? building.Inventory : null;
        ListenWhileShown(() => store?.OnItemCountUpdated += OnItemCountUpdated, () => store?.OnItemCountUpdated -= OnItemCountUpdated);
        SetupInventory(store ?? new GameItemInventory(), currentStage);
    }

    /// <summary>What gets a cell, in the order of the cells.</summary>
    protected virtual IEnumerable<EItemType> List(GameItemInventory store) => InStock(store).Order();

    protected static IEnumerable<EItemType> InStock(GameItemInventory store) =>
        store.Items.Keys.Where(type => store.GetItemCount(type) > 0);

    void SetupInventory(GameItemInventory store, GameStage stage)
    {
        var served = stage.Managers.Cursor.CursorInteraction.Target as TakeItemOutOfInventoryContext;
        var howToServe = GameLocalization.GetProp_Building("PlaceOnStage");
        _cells.ReleaseAll();
        foreach (var food in List(store).Select(stage.Data.MasterData.FoodData.GetFood).OfType<FoodData>())
        {
            var cell = _cells.Get();
            cell.Setup(new(food, store.GetItemCount(food.ItemType), served?.Inventory == store && served.PropData == food), OnClickItem);
            cell.SetToolTipText($"<b>{food.GetObjectName()}</b>\n{UIShopFoodItem.Describe(food)}\n\n{howToServe}", food);
        }
        _gridView.Visible = _cells.Taken.Count > 0;
        _goNotiEmptyInventory.Visible = !_gridView.Visible;
    }

    /// <summary>A second click puts the food back.</summary>
    void OnClickItem(UIGameInventoryItem cell)
    {
        if (cell.ItemData!.Selected)
            new BM_PreviewGuideClose().Invoke();
        else
            new BM_TakeFoodOut(_store!, cell.ItemData.Food).Invoke();
        RefreshForce();
    }

    void OnItemCountUpdated(EItemType type, int count)
    {
        RefreshForce();
        Changed?.Invoke();
    }
}
