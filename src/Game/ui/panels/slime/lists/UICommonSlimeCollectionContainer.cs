namespace SlimeFarm;

/// <summary>The library's book, whose pages are turned; after the last one comes the first.</summary>
public sealed class UICommonSlimeCollectionContainer : SlimeBookSection
{
    const int PageSize = 3 * Columns;

    readonly UICollectionItem[] _cells = [.. Enumerable.Range(0, PageSize).Select(static _ => new UICollectionItem())];
    int _page;

    public UICommonSlimeCollectionContainer()
    {
        var grid = Page.Add(new Grid
        {
            Columns = Columns, Cell = UICollectionItem.CellSize, Spacing = new Vector2(Theme.CardGap), Padding = new Edges(2, 12, 2, 0),
        });
        foreach (var cell in _cells)
            grid.Add(cell);
    }

    public Text Text_Page { get; } = new() { Style = Theme.Button, Color = Theme.Ink };

    int PageCount => Math.Max(1, (Species.Length + PageSize - 1) / PageSize);

    public void ShowSlimeCollection(int page)
    {
        _page = page;
        Text_Page.Value = $"{page + 1} / {PageCount}";
        foreach (var cell in _cells)
            cell.Clear();
        foreach (var (cell, kind) in _cells.Zip(Species.Skip(page * PageSize)))
            Show(cell, kind);
    }

    public void NextPage() => ShowSlimeCollection((_page + 1) % PageCount);

    public void PreviousPage() => ShowSlimeCollection((_page + PageCount - 1) % PageCount);

    public void OnClickNextPage() => NextPage();

    public void OnClickPreviousPage() => PreviousPage();

    protected override void ShowSpecies() => ShowSlimeCollection(_page);

    protected override void OnHidden() => _page = 0;
}
