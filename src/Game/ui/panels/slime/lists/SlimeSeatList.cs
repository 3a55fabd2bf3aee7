/*
 * Shows slimes, free seats and seats to buy as one grid over the list _items. Refresh with a stage
 * rebuilds that list from what the subclass collects, while _gridView.Refresh only draws the
 * present list again through ShowCell. The selection lives in the items themselves, so it is
 * carried over at each rebuild and changed through Mark. Subclasses must set SettingContext before
 * the list shows anything, and they decide which seats there are and what buying, sorting and
 * collecting mean.
 */
using R3;

namespace SlimeFarm;

/// <summary>Seats in a grid: slimes in the order that the player likes, the free seats after them, and those to buy.</summary>
public abstract class SlimeSeatList : UIComponentBase
{
    const int Columns = 4;
    const float TakeGemPause = 5;

    readonly LongList<SlimeSeatCell> _gridView;
    List<ItemData> _items = [];
    /// <summary>
    /// Taken at the last Refresh with a stage; cells that are redrawn in between still get this
    /// count.
    /// </summary>
    int _ownedGems;

    protected SlimeSeatList(Func<SlimeSeatCell> makeCell)
    {
        _gridView = new LongList<SlimeSeatCell>(makeCell, ShowCell)
        {
            Columns = Columns, CellWidth = 128, RowHeight = 128, Spacing = new Vector2(Theme.CardGap), Padding = new Edges(2, 6, 2, 6),
        };
        Children.Add(new Row { Spacing = Theme.ButtonGap, Children = { Button_TakeGem, Button_Sorting } });
        Children.Add(new ScrollPane(_gridView) { Anchors = Anchors.Fill, Margin = new Edges(0, 68, 0, 0) });
        Button_Sorting.Clicked = OnClickSorting;
        Button_TakeGem.Clicked = OnClickTakeGem;
    }

    /// <summary>The card in which a chosen slime tells about itself; without one it gets a window of its own.</summary>
    public UICommonManageSlimeDetail? Slime_Info_Container { get; init; }

    public JellyButton Button_TakeGem { get; } = new(icon: "UI/gem") { Name = "CollectGems", Height = 56 };

    public JellyButton Button_Sorting { get; } = new(icon: "UI/glyph-sort") { Name = "SortSlimes", Height = 56 };

    public IReadOnlyList<ItemData> Items => _items;

    protected UISettingContext? SettingContext { get; set; }

    protected UICommonPopupSorting? PopupSorting => GetParentView()?.Children.OfType<UICommonPopupSorting>().FirstOrDefault();

    protected abstract BM_SlimeTakeAllGems.ETakeType TakeType { get; }

    /// <summary>One seat: that of a slime, a free one, or one to buy.</summary>
    public sealed record ItemData(
        StageActor_Slime? slime = null, bool IsEmptySlot = false, bool IsBuySlot = false, int BuySlotCost = 0, bool selected = false);

    public override void Refresh()
    {
        Button_Sorting.Label = GameLocalization.Get("Panel", "SlimeList.Sort");
        Button_TakeGem.Label = GameLocalization.Get("Panel", "SlimeList.CollectGems");
    }

    /// <summary>Whom the player looks at stays chosen as long as he is in the list.</summary>
    public override void Refresh(GameStage currentStage)
    {
        if (SettingContext == null)
            return;
        _ownedGems = currentStage.Data.Player.Context.Inventory.GetItemCount(EItemType.Gem);
        // Read before _items is replaced, because the old list is the only place that knows who
        // was chosen and how many seats there were.
        var (chosen, before) = (_items.Find(static item => item.selected)?.slime, _items.Count);
        var slimes = Order(CollectSlimes(currentStage), SettingContext.SlimeSort.Value).ToList();
        _items = slimes.ConvertAll(slime => new ItemData(slime, selected: slime == chosen));
        // The subclass learns how many seats the slimes take, and its own seats go behind them.
        _items.AddRange(CollectOtherSeats(currentStage, slimes.Count));
        // Jumps to the top only when the number of seats changes: from 12 to 13 it does, from 12
        // to 12 the player keeps his place.
        _gridView.SetCount(_items.Count, toTop: before != _items.Count);
        // The chosen slime has left the list, so the card must not go on telling about it.
        if (chosen != null && !slimes.Contains(chosen))
            Slime_Info_Container?.ShowNoSlime();
    }

    protected abstract IEnumerable<StageActor_Slime> CollectSlimes(GameStage stage);

    protected abstract IEnumerable<ItemData> CollectOtherSeats(GameStage stage, int taken);

    protected abstract void BuySeat();

    protected abstract void OnClickSorting();

    protected override void OnShown()
    {
        base.OnShown();
        Slime_Info_Container?.ShowNoSlime();
        // Only draws the cells again, without collecting or sorting anew, and ends when the list
        // is hidden.
        UIMessageBroker.Receive<UIMsgManageSlimeListUpdate>().Subscribe(_ => _gridView.Refresh()).RegisterTo(UntilHidden);
    }

    /// <summary>
    /// Drops the selection, or the next Refresh would find the old slime and mark it again.
    /// </summary>
    protected override void OnHidden() => Mark(null);

    /// <summary>Equals stay in the order in which they came.</summary>
    static IEnumerable<StageActor_Slime> Order(IEnumerable<StageActor_Slime> slimes, SlimeSortSetting sort)
    {
        return sort.Type switch
        {
            ESlimeSortingType.Rarity => By(static slime => slime.Context.Rarity),
            ESlimeSortingType.Type => By(static slime => slime.Data.name),
            ESlimeSortingType.StoredGemAmount => By(static slime => slime.Inventory.GetItemCount(EItemType.Gem)),
            _ => slimes,
        };

        // Both LINQ sorts are stable, so descending is not simply ascending reversed: A and B with
        // 2 gems and C with 1 give C, A, B ascending, but A, B, C descending.
        IEnumerable<StageActor_Slime> By<T>(Func<StageActor_Slime, T> key) =>
            sort.Order == ESlimeSortingOrder.Ascending ? slimes.OrderBy(key) : slimes.OrderByDescending(key);
    }

    void ShowCell(SlimeSeatCell cell, int index)
    {
        var item = _items[index];
        cell.Refresh(item, _ownedGems);
        // Set for each seat, with null for a free one, so that a cell which showed another seat
        // before doesn't keep that seat's click.
        cell.Clicked = item switch
        {
            { slime: { } slime } => () => Select(slime),
            { IsBuySlot: true } => BuySeat,
            _ => null,
        };
    }

    void Select(StageActor_Slime slime)
    {
        // Marks first, because the grid reads the selection from _items while it redraws.
        Mark(slime);
        _gridView.Refresh();
        if (Slime_Info_Container != null)
            Slime_Info_Container.Setup(slime);
        else
            WorldMessageBroker.Publish(new ShowStageActorStat(slime, UseAnotherWindow: false));
    }

    /// <summary>
    /// Makes a new list of new records, so a list that was handed out through Items before stays as
    /// it was. The test for null matters: free seats have no slime either, and Mark(null) would
    /// otherwise select them all.
    /// </summary>
    void Mark(StageActor_Slime? chosen) =>
        _items = _items.ConvertAll(item => item with { selected = chosen != null && item.slime == chosen });

    void OnClickTakeGem()
    {
        // Disabled for five seconds, so that further clicks in that time send no second request.
        Button_TakeGem.Enabled = false;
        Tween.Delay(this, TakeGemPause, () => Button_TakeGem.Enabled = true).Real();
        new BM_SlimeTakeAllGems(TakeType).Invoke();
    }
}
