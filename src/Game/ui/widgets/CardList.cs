namespace SlimeFarm;

/// <summary>
/// A page of cards that scrolls, and a few words for when there are none. It keeps its place as long as it keeps its length.
/// </summary>
public sealed class CardList<TCard, TItem> : Control where TCard : Card
{
    readonly LongList<TCard> _cards;
    readonly EmptyPage? _empty;
    IReadOnlyList<TItem> _items = [];

    /// <param name="make">Makes a card.</param>
    /// <param name="show">Puts a thing on a card.</param>
    /// <param name="empty">None for a list that is never empty.</param>
    /// <param name="height">Of a card.</param>
    public CardList(Func<TCard> make, Action<TCard, TItem> show, EmptyPage? empty, float height = 126)
    {
        Anchors = Anchors.Fill;
        _cards = new LongList<TCard>(make, (card, index) => show(card, _items[index]))
        {
            RowHeight = height, Spacing = new Vector2(0, Theme.CardGap), Padding = new Edges(2, 6, 2, 24),
        };
        Children.Add(new ScrollPane(_cards) { Anchors = Anchors.Fill });
        if (empty != null)
            _empty = Add(empty);
    }

    /// <summary>Scrolls a card to the top.</summary>
    public void GoTo(int index) => _cards.GoTo(index, seconds: 0.2f);

    public void Show(IReadOnlyList<TItem> items)
    {
        var isNewLength = items.Count != _items.Count;
        _items = items;
        _empty?.Visible = items.Count == 0;
        _cards.SetCount(items.Count, toTop: isNewLength);
    }
}
