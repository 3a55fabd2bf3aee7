namespace SlimeFarm;

/// <summary>The player's buildings, kind by kind, as a list or as a grid: the computer remembers which he likes.</summary>
public sealed class UICommonManageFacitilyList : UIComponentBase
{
    public enum EListViewType { List, Grid }

    const string ViewTypeKey = "CurrentViewType";
    const int Columns = 7;

    static readonly Edges BelowSummary = new(0, 54, 0, 0);

    readonly CardList<UIFacilityItemBase, OwnedBuildings> _goListView;
    readonly ScrollPane _goGridView;
    readonly RowPool<UIFacilityGridItem> _cells;
    readonly PanelText _goHasNoItems = new("FarmHouse.NoBuildings", Theme.Notice, Theme.SoftInk) { Anchors = Anchors.Center };
    int _ownedGems;

    public UICommonManageFacitilyList()
    {
        _goListView = Add(new CardList<UIFacilityItemBase, OwnedBuildings>(
            static () => new UIFacilityItemBase(), (card, kind) => card.Setup(kind, _ownedGems), empty: null)
        { Margin = BelowSummary });
        var grid = PictureCell.NewGrid().With(static grid => grid.Columns = Columns);
        _goGridView = Add(new ScrollPane(grid) { Anchors = Anchors.Fill, Margin = BelowSummary });
        _cells = new RowPool<UIFacilityGridItem>(grid, static () => new UIFacilityGridItem());
        Add(new UIFacilityItemFarmHouse { Position = new Vector2(6) });
        Add(_goHasNoItems);
        Button_ViewType.Clicked = SwitchViewType;
    }

    /// <summary>Shows the layout that it leads to. The panel finds a place for it.</summary>
    public IconButton Button_ViewType { get; } = new("UI/glyph-grid", 60, 0.56f) { Name = "ViewType" };

    static bool IsGrid => Services.Get<Preferences>().GetInt(ViewTypeKey) == (int)EListViewType.Grid;

    public override void Refresh(GameStage currentStage)
    {
        var data = currentStage.Data;
        _ownedGems = data.Player.Context.Inventory.GetItemCount(EItemType.Gem);
        OwnedBuildings[] kinds =
        [
            .. data.Props.GetPropsOfType<StagePropBuilding>()
                .Where(static building => building is { IsValid: true, BuildingType: > EBuildingType.None and not EBuildingType.Fence })
                .GroupBy(static building => building.BuildingType)
                .Select(static kind => new OwnedBuildings([.. kind]))
                .OrderBy(static kind => kind.Data.SortingOrderForList),
        ];
        (_goListView.Visible, _goGridView.Visible) = (!IsGrid, IsGrid);
        Button_ViewType.Icon = IsGrid ? "UI/glyph-list" : "UI/glyph-grid";
        Button_ViewType.Tip = new UIToolTipTrigger("", GameLocalization.Get("Panel", IsGrid ? "FarmHouse.AsList" : "FarmHouse.AsGrid"));
        _goHasNoItems.Visible = kinds.All(static kind => kind.Data.eBuildingType == EBuildingType.FarmHouse);
        _goListView.Show(kinds);
        _cells.ReleaseAll();
        foreach (var kind in IsGrid ? kinds : [])
            _cells.Get().Setup(kind);
    }

    void SwitchViewType()
    {
        var preferences = Services.Get<Preferences>();
        preferences.Set(ViewTypeKey, (int)(IsGrid ? EListViewType.List : EListViewType.Grid));
        preferences.Save();
        RefreshForce();
    }
}
