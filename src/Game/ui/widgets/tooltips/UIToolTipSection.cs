namespace SlimeFarm;

/// <summary>A heading over a few pictures, below the words of a tooltip. With no picture it is not shown.</summary>
public abstract class UIToolTipSection : UIComponentBase
{
    const int MostInRow = 4;

    readonly string _headingKey;
    readonly Text _heading = new() { Style = Theme.Caption with { Weight = FontWeight.ExtraBold }, Color = Theme.White };

    protected UIToolTipSection(string headingKey, float iconSize)
    {
        _headingKey = headingKey;
        var grid = new Grid { Columns = MostInRow, Cell = new Vector2(iconSize), Spacing = new Vector2(12, 4) };
        Add(new Column { Padding = new Edges(0, 6), Spacing = 4, Children = { _heading, grid } });
        Icons = new RowPool<UIPreferSlimeIconItem>(grid, static () => new UIPreferSlimeIconItem());
        Visible = false;
    }

    public RowPool<UIPreferSlimeIconItem> Icons { get; }

    public void Show(bool show) => Visible = show;

    public override void Refresh() => _heading.Value = GameLocalization.Get("Panel", _headingKey);

    /// <summary>The finest first; who was never met stays a surprise.</summary>
    protected void ShowSlimes(IEnumerable<SlimeData> slimes, GameStage stage)
    {
        Icons.ReleaseAll();
        foreach (var slime in slimes.OrderByDescending(static slime => slime.StarGrade))
            Icons.Get().Setup(slime, stage.Data.Player.Context.SlimeBook.HasWithoutRarity(slime.guid));
        Show(Icons.Taken.Count > 0);
    }

    // A section is filled when it is set up; coming on screen must not hide it again halfway through.
    protected override void OnShown() { }
}
