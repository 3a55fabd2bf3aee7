namespace SlimeFarm;

/// <summary>The book as one long page; among kinds with equal stars the cheaper come first.</summary>
public sealed class UICommonMoblieSlimeCollectionContainer : SlimeBookSection
{
    readonly LongList<UICollectionItem> _cells;
    SlimeData[] _shown = [];

    public UICommonMoblieSlimeCollectionContainer()
    {
        _cells = new LongList<UICollectionItem>(static () => new UICollectionItem(), (cell, index) => Show(cell, _shown[index]))
        {
            Columns = Columns, CellWidth = UICollectionItem.CellSize.X, RowHeight = UICollectionItem.CellSize.Y,
            Spacing = new Vector2(Theme.CardGap), Padding = new Edges(2, 6, 2, 24),
        };
        Page.Add(new ScrollPane(_cells) { Grow = 1 });
    }

    protected override void ShowSpecies()
    {
        _shown = [.. Species.OrderBy(static kind => kind.StarGrade).ThenBy(static kind => kind.GetPricePurhcaseByGem())];
        _cells.SetCount(_shown.Length, toTop: false);
    }
}
