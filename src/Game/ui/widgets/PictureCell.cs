namespace SlimeFarm;

/// <summary>One thing in a grid: its picture over its name, and below them what counts here, a price or a number.</summary>
public abstract class PictureCell : Card
{
    public static readonly Vector2 CellSize = new(153, 204);

    readonly Text _textName = new()
    {
        Style = Theme.CellName, Color = Theme.Ink, Align = Align.Center, OwnAlign = Align.Center, MaxLines = 2,
    };

    protected PictureCell(Control fact)
    {
        fact.OwnAlign = Align.Center;
        Children.Add(new Column
        {
            Anchors = Anchors.Fill, Padding = Theme.CellPadding, Spacing = 2, Align = Align.Stretch,
            Children =
            {
                Well, new Control { Grow = 1 }, _textName, new Control { Grow = 1 }, fact,
            },
        });
    }

    protected Well Well { get; } = new() { Size = new Vector2(129, 92), OwnAlign = Align.Center };

    /// <summary>A grid whose cells are of this kind, with room for the keyboard's ring around its first and its last row.</summary>
    public static Grid NewGrid() => new() { Columns = 4, Cell = CellSize, Spacing = new Vector2(Theme.CardGap), Padding = new Edges(0, 8) };

    protected void Show(StagePropData data)
    {
        Well.Picture.Sprite = data.icon;
        _textName.Value = data.GetObjectName();
    }

    /// <summary>It lies flat, as a shadow with a lock.</summary>
    protected void ShowLocked(bool isLocked)
    {
        IsLocked = Well.IsLocked = isLocked;
        _textName.Color = isLocked ? Theme.FlatText : Theme.Ink;
    }
}
