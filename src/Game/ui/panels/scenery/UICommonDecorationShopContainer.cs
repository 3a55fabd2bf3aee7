namespace SlimeFarm;

/// <summary>Decorations to buy, and a way to rearrange those that stand on the farm.</summary>
public sealed class UICommonDecorationShopContainer : UIComponentBase
{
    const float CellWidth = 179;

    readonly Grid _gridView = new()
    {
        Columns = 6, Cell = PictureCell.CellSize with { X = CellWidth }, Spacing = new Vector2(Theme.CardGap),
        Padding = new Edges(2, 6, 2, 30),
    };
    readonly RowPool<UIShopDecoItem> _cells;
    readonly JellyButton _buttonDecoMoveMode = new(icon: "UI/move") { Name = "MoveDecorations", Height = 56 };
    readonly JellyButton _buttonDecoDeleteMode = new(icon: "UI/glyph-delete") { Name = "RemoveDecorations", Height = 56 };

    public UICommonDecorationShopContainer()
    {
        _cells = new RowPool<UIShopDecoItem>(
            _gridView, static () => new UIShopDecoItem().With(static cell => cell.OnEventClickItem += OnClickItem));
        Children.Add(new ScrollPane(_gridView) { Anchors = Anchors.Fill });
        Children.Add(new Row
        {
            Anchors = Anchors.TopRight, Position = new Vector2(-30, -68), Spacing = Theme.ButtonGap,
            Children = { _buttonDecoMoveMode, _buttonDecoDeleteMode },
        });
        _buttonDecoMoveMode.Clicked = OnClick_DecoMoveMode;
        _buttonDecoDeleteMode.Clicked = OnClick_DecoDeleteMode;
    }

    public override void Refresh()
    {
        _buttonDecoMoveMode.Label = GameLocalization.Get("Panel", "Decorations.Move");
        _buttonDecoDeleteMode.Label = GameLocalization.Get("Panel", "Decorations.Remove");
    }

    public override void Refresh(GameStage currentStage)
    {
        var gems = currentStage.Data.Player.Context.Inventory.GetItemCount(EItemType.Gem);
        _buttonDecoMoveMode.Enabled = _buttonDecoDeleteMode.Enabled =
            currentStage.Data.Props.GetPropsOfType<StagePropDecoration>().Count > 0;
        _cells.ReleaseAll();
        var all = currentStage.Data.MasterData.Database.GetDataList<DecorationData>();
        foreach (var data in all.Where(static data => data.IsPurchaseable && data.IsListed))
            _cells.Get(asLast: false).Refresh(data, gems);
    }

    public void OnClick_DecoMoveMode() => new BM_DecoEditModeChange(BM_DecoEditModeChange.EDecoEditMode.Move).Invoke();

    public void OnClick_DecoDeleteMode() => new BM_DecoEditModeChange(BM_DecoEditModeChange.EDecoEditMode.Delete).Invoke();

    static void OnClickItem(UIShopDecoItem cell) => new BM_DecoPropBuy(cell.Data!).Invoke();
}
