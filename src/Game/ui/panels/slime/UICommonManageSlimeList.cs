/*
 * Shows the farm's slimes as a grid of seats, four to a row, with controls that sort them and
 * collect their gems. Refresh(GameStage) reads the saved sort setting and the gem count, lets
 * CollectSeats rebuild _items and hands the new count to the grid, which draws each cell through
 * ShowCell. The sort controls move nothing themselves: they write the setting through Sort and
 * force a refresh. ShowCell draws from _items, _selected and _ownedGems, so these must be set
 * before the grid is refreshed. A subclass can override who is listed, how many seats there are,
 * what the next one costs and what the buttons send.
 */
using R3;

namespace SlimeFarm;

/// <summary>Everybody on the farm in the order that the player likes, the free seats after them, and the next seat to buy.</summary>
public class UICommonManageSlimeList : UIComponentBase
{
    const int Columns = 4;
    const float TakeGemPause = 5;

    /// <summary>
    /// The index here is also the index of the tab, and Refresh() labels the tabs in the same
    /// order, so a change must be made in both places and in the number of tabs.
    /// </summary>
    static readonly ESlimeSortingType[] Criteria = [ESlimeSortingType.Rarity, ESlimeSortingType.Type, ESlimeSortingType.StoredGemAmount];

    readonly LongList<UIManageSlimeListItem> _gridView;
    readonly TabBar _criteria = new("", "", "");
    readonly IconButton _direction = new("UI/glyph-arrow", 56, 0.5f) { Name = "SortDirection" };
    readonly JellyButton _buttonTakeGem = new(icon: "UI/gem") { Name = "CollectGems", Height = 64, ClickPause = TakeGemPause };
    List<ItemData> _items = [];
    StageActor_Slime? _selected;
    int _ownedGems;
    IDisposable? _changes;

    public UICommonManageSlimeList()
    {
        _gridView = new LongList<UIManageSlimeListItem>(static () => new UIManageSlimeListItem(), ShowCell)
        {
            Columns = Columns, CellWidth = 128, RowHeight = 128, Spacing = new Vector2(Theme.CardGap), Padding = new Edges(2, 6, 2, 24),
        };
        Children.Add(new Row { Spacing = 12, Align = Align.Center, Children = { _criteria, _direction } });
        Children.Add(new ScrollPane(_gridView) { Anchors = Anchors.Fill, Margin = new Edges(0, 72, 0, 76) });
        Children.Add(_buttonTakeGem.With(static button => button.Anchors = Anchors.BottomLeft));
        _criteria.Changed = index => Sort(sort => sort with { Type = Criteria[index] });
        _direction.Clicked = () => Sort(static sort => sort with { Order = Turn(sort.Order) });
        // TakeGems is read at the click and not here, so an override in a subclass is used and
        // each click gets a new message.
        _buttonTakeGem.Clicked = () => TakeGems.Invoke();
    }

    /// <summary>The player looks at a slime.</summary>
    public Action<StageActor_Slime?> Selected { get; set; } = _ => { };

    protected virtual IMethod TakeGems => new BM_SlimeTakeAllGems(BM_SlimeTakeAllGems.ETakeType.InActivatedOnly);

    protected virtual Action BuySeat => static () => UIMessageBroker.Publish(new BM_SlimeAddSlot());

    /// <summary>One seat: without a slime it is free, and with a price it is still to be bought.</summary>
    public readonly record struct ItemData(StageActor_Slime? Slime, int BuySlotCost = 0);

    public override void Refresh()
    {
        _criteria.Tabs[0].Label = GameLocalization.Get("Panel", "SlimeList.Rarity");
        _criteria.Tabs[1].Label = GameLocalization.Get("Panel", "SlimeList.Kind");
        _criteria.Tabs[2].Label = GameLocalization.Get("Panel", "SlimeList.Gems");
        _buttonTakeGem.Label = GameLocalization.Get("Panel", "SlimeList.CollectGems");
    }

    public override void Refresh(GameStage currentStage)
    {
        var sort = currentStage.Data.UISetting.Context.SlimeSort.Value;
        // A saved type that isn't in Criteria gives -1, which Math.Max turns into 0, the first
        // tab. The tab is set silently because its Changed handler calls Sort, which would force a
        // refresh from within this one.
        _criteria.Tabs[Math.Max(0, Array.IndexOf(Criteria, sort.Type))].SetSilently(true);
        _direction.IconTurn = sort.Order == ESlimeSortingOrder.Ascending ? 90 : -90;
        _direction.Tip = new UIToolTipTrigger("", GameLocalization.Get("Panel", sort.Order == ESlimeSortingOrder.Ascending ? "SlimeList.Rising" : "SlimeList.Falling"));
        _ownedGems = currentStage.Data.Player.Context.Inventory.GetItemCount(EItemType.Gem);
        // The old count is taken before _items is replaced. The grid goes to the top only when the
        // number of seats has changed, not when the same seats are merely sorted anew.
        var before = _items.Count;
        _items = CollectSeats(currentStage, sort);
        _gridView.SetCount(_items.Count, toTop: before != _items.Count);
        // A selected slime that is no longer valid is let go, and Select tells the listener so
        // too.
        if (_selected is { IsValid: false })
            Select(null);
    }

    protected override void OnShown()
    {
        base.OnShown();
        // The message only redraws the cells from the present _items; it neither collects the
        // seats again nor sorts them.
        _changes = UIMessageBroker.Receive<UIMsgManageSlimeListUpdate>().Subscribe(_ => _gridView.Refresh());
    }

    protected override void OnHidden()
    {
        _changes?.Dispose();
        Select(null);
    }

    protected virtual bool LivesHere(StageActor_Slime slime) => !slime.Context.IsInBungalow;

    protected virtual int CountSeats(GameStage stage) => stage.Logic.GetAvailableActiveSlimeCount();

    /// <summary>Gems; 0 when there is none to buy.</summary>
    protected virtual int GetNextSeatCost(GameStage stage) =>
        stage.Data.Contents.IsAvailableGroundSizeup() ? stage.Logic.GetGroundSizeUpCost() : 0;

    List<ItemData> CollectSeats(GameStage stage, SlimeSortSetting sort)
    {
        var slimes = stage.Data.Actors.GetActorsOfType<StageActor_Slime>()
            .Where(slime => slime is { IsValid: true, Context.IsLeaved: false } && LivesHere(slime));
        var seats = Order(slimes, sort).Select(static slime => new ItemData(slime)).ToList();
        // Free seats fill up what the slimes leave over: 8 seats and 5 slimes give 3 free ones.
        // With as many slimes as seats, or more, none is added and no slime is dropped.
        for (var all = CountSeats(stage); seats.Count < all;)
            seats.Add(new ItemData(null));
        // The seat for sale comes last, and a cost of 0 leaves it out.
        if (GetNextSeatCost(stage) is > 0 and var cost)
            seats.Add(new ItemData(null, cost));
        return seats;
    }

    /// <summary>Equals stay in the order in which they came to the farm.</summary>
    static IEnumerable<StageActor_Slime> Order(IEnumerable<StageActor_Slime> slimes, SlimeSortSetting sort)
    {
        // An unknown type keeps the order in which the actors are delivered, whatever the
        // direction.
        return sort.Type switch
        {
            ESlimeSortingType.Rarity => By(static slime => slime.Context.Rarity),
            ESlimeSortingType.Type => By(static slime => slime.Data.name),
            ESlimeSortingType.StoredGemAmount => By(static slime => slime.Inventory.GetItemCount(EItemType.Gem)),
            _ => slimes,
        };

        // Generic because the keys differ in type. Both LINQ sorts are stable, so equals keep
        // their order in either direction.
        IEnumerable<StageActor_Slime> By<T>(Func<StageActor_Slime, T> key) =>
            sort.Order == ESlimeSortingOrder.Ascending ? slimes.OrderBy(key) : slimes.OrderByDescending(key);
    }

    void ShowCell(UIManageSlimeListItem cell, int index)
    {
        var item = _items[index];
        cell.Refresh(item, _ownedGems);
        cell.IsSelected = item.Slime != null && item.Slime == _selected;
        // The order of the cases counts: a slime is selected, an empty seat with a price is
        // bought, and a free seat gets null, which also clears the click that the cell had before.
        cell.Clicked = item switch
        {
            { Slime: { } slime } => () => Select(slime),
            { BuySlotCost: > 0 } => BuySeat,
            _ => null,
        };
    }

    /// <summary>
    /// _selected must change before the grid is refreshed, because ShowCell compares each slime
    /// with it.
    /// </summary>
    void Select(StageActor_Slime? slime)
    {
        _selected = slime;
        Selected(slime);
        _gridView.Refresh();
    }

    /// <summary>
    /// Writes the setting first and refreshes afterwards, since Refresh(GameStage) takes the order
    /// from the setting. Without a stage nothing is changed.
    /// </summary>
    void Sort(Func<SlimeSortSetting, SlimeSortSetting> change)
    {
        if (CurrentStage?.Data.UISetting is not { } setting)
            return;
        var sort = change(setting.Context.SlimeSort.Value);
        setting.UpdateSlimeSort(sort.Type, sort.Order);
        RefreshForce();
    }

    static ESlimeSortingOrder Turn(ESlimeSortingOrder order) =>
        order == ESlimeSortingOrder.Ascending ? ESlimeSortingOrder.Descending : ESlimeSortingOrder.Ascending;
}
