namespace SlimeFarm;

/// <summary>Packs page by page. It asks for them anew after each of its buttons, and whenever the panels are refreshed.</summary>
public abstract class UICommonPackList : UIComponentBase
{
    public const int PageSize = 12;

    const float RefreshPause = 5;

    readonly RowPool<UISteamUGCContentItem> _rows;
    readonly ScrollPane _pane;
    readonly EmptyPage _empty;
    readonly PackButton _refresh = new("Refresh", "UI/glyph-repeat") { Height = 52 };
    readonly PackButton _previous = PackButton.Small("PreviousPage", "UI/glyph-arrow");
    readonly PackButton _next = PackButton.Small("NextPage", "UI/glyph-arrow");
    readonly Text _textPage = new() { Name = "PackPage", Style = Theme.Name, Color = Theme.Ink, MinWidth = 90, Align = Align.Center };
    Tween? _pause;

    protected UICommonPackList(string emptyKey, Func<UISteamUGCContentItem> newRow)
    {
        var grid = new Grid
        {
            Columns = 2, Cell = new Vector2(563, 176), Spacing = new Vector2(Theme.CardGap), Padding = new Edges(2, 6, 2, 24),
        };
        _rows = new RowPool<UISteamUGCContentItem>(grid, newRow);
        _pane = Add(new ScrollPane(grid) { Anchors = Anchors.Fill, Margin = new Edges(0, 0, 0, 92) });
        _empty = Add(new EmptyPage("UI/pack", emptyKey));
        Footer.Children.Add(_refresh);
        Children.Add(Footer);
        Children.Add(new Row
        {
            Anchors = Anchors.BottomRight, Position = new Vector2(-32, -28), Spacing = 12, Align = Align.Center,
            Children = { _previous, _textPage, _next },
        });
        _previous.IconTurn = 180;
        _previous.Clicked = () => TurnTo(Math.Max(Page, 2) - 1);
        _next.Clicked = () => TurnTo(Math.Min(Page + 1, TotalPages));
        _refresh.Clicked = Reload;
    }

    /// <summary>From 1.</summary>
    public uint Page { get; private set; } = 1;

    public uint TotalPages { get; private set; } = 1;

    protected static PackLibrary Packs => Services.Get<PackLibrary>();

    protected Row Footer { get; } = new() { Anchors = Anchors.BottomLeft, Position = new Vector2(2, -28), Spacing = Theme.ButtonGap };

    public override void Refresh()
    {
        if (IsShown)
            Query();
    }

    protected abstract void Query();

    /// <summary>Looks up the present page of a list, or the last one when that is no more.</summary>
    protected void Ask(Func<ulong, bool> wanted, Action<List<SteamSubscribedItemInfo>, uint, uint> success, Action<string> failure)
    {
        if (Packs.Problem is { } problem)
            failure(problem);
        var all = Packs.List(wanted).ToList();
        var pages = Math.Max(1, (all.Count + PageSize - 1) / PageSize);
        var page = Math.Min((int)Page, pages);
        success([.. all.Skip((page - 1) * PageSize).Take(PageSize)], (uint)page, (uint)pages);
    }

    protected void ShowPage(List<SteamSubscribedItemInfo> items, uint page, uint totalPages)
    {
        (Page, TotalPages) = (page, Math.Max(1, totalPages));
        (_textPage.Value, _previous.Enabled, _next.Enabled) = ($"{Page} / {TotalPages}", Page > 1, Page < TotalPages);
        _empty.Visible = items.Count == 0;
        _rows.ReleaseAll();
        foreach (var item in items)
            _rows.Get(asLast: false).Setup(item);
    }

    /// <summary>The player may try again at once.</summary>
    protected void ShowFailure(string message)
    {
        Log.Info("The packs could not be listed: " + message);
        _pause?.Complete();
    }

    void TurnTo(uint page)
    {
        Page = page;
        _pane.Area.MoveTo(Vector2.Zero);
        Query();
    }

    void Reload()
    {
        _refresh.Enabled = false;
        _pause = Tween.Delay(this, RefreshPause, () => _refresh.Enabled = true).Real();
        Packs.Reload();
        Query();
    }
}
