namespace SlimeFarm;

/// <summary>The library's book, whose pages are turned; after the last one comes the first.</summary>
public sealed class UICommonSlimeCollectionContainer : SlimeBookSection
{
    const int PageSize = 3 * Columns;

    readonly UICollectionItem[] _cells = [.. Enumerable.Range(0, PageSize).Select(static _ => new UICollectionItem())];
    int _page;

    public UICommonSlimeCollectionContainer()
    {
        var grid = new Grid
        {
            Columns = Columns, Cell = UICollectionItem.CellSize, Spacing = new Vector2(Theme.CardGap), Padding = new Edges(2, 12, 2, 24),
        };
        foreach (var cell in _cells)
            grid.Add(cell);
        Page.Add(new ScrollPane(grid) { Grow = 1 });
    }

    public Text Text_Page { get; } = new() { Style = Theme.Button, Color = Theme.Ink };

    int PageCount => Math.Max(1, (Species.Length + PageSize - 1) / PageSize);

    public void ShowSlimeCollection(int page)
    {
        _page = page;
        Text_Page.Value = $"{page + 1} / {PageCount}";
        for (var i = 0; i < PageSize; i++)
        {
            var place = page * PageSize + i;
            _cells[i].Visible = place < Species.Length;
            if (_cells[i].Visible)
                Show(_cells[i], Species[place]);
        }
    }

    public void NextPage() => Turn(1);

    public void PreviousPage() => Turn(-1);

    public void OnClickNextPage() => NextPage();

    public void OnClickPreviousPage() => PreviousPage();

    protected override void ShowSpecies() => ShowSlimeCollection(_page);

    protected override void OnHidden() => _page = 0;

    void Turn(int pages)
    {
        ShowSlimeCollection((_page + pages + PageCount) % PageCount);
        ScrollArea.ResetAll(this);
    }
}
