namespace SlimeFarm.Engine;

/// <summary>Cells of one size in a fixed number of columns, row by row. Without a number, as many as fit.</summary>
public class Grid : Control
{
    Vector2 _cell = new(100);
    Vector2 _spacing;
    Edges _padding;
    int _columns;

    public Vector2 Cell
    {
        get => _cell;
        set => Change(ref _cell, value);
    }

    public Vector2 Spacing
    {
        get => _spacing;
        set => Change(ref _spacing, value);
    }

    public Edges Padding
    {
        get => _padding;
        set => Change(ref _padding, value);
    }

    /// <summary>0 takes as many as fit into the width.</summary>
    public int Columns
    {
        get => _columns;
        set => Change(ref _columns, value);
    }

    protected override Vector2 MeasureContent(float maxWidth)
    {
        var count = 0;
        foreach (var child in Children)
            count += child.Visible ? 1 : 0;
        var columns = Math.Min(ColumnsIn(maxWidth), Math.Max(count, 1));
        var rows = (count + columns - 1) / columns;
        return new Vector2(columns, rows) * (Cell + Spacing) - Spacing * new Vector2(1, Math.Min(rows, 1)) + Padding.Sum;
    }

    protected override void Arrange(Vector2 size)
    {
        var (columns, at) = (ColumnsIn(size.X), 0);
        foreach (var child in Children)
        {
            if (!child.Visible)
                continue;
            child.SetPlace(Padding.Start + new Vector2(at % columns, at / columns) * (Cell + Spacing), Cell);
            at++;
        }
    }

    int ColumnsIn(float width)
    {
        if (Columns > 0)
            return Columns;
        var fit = (width - Padding.Sum.X + Spacing.X) / (Cell.X + Spacing.X);
        return float.IsFinite(fit) ? Math.Max(1, (int)(fit + 0.001f)) : int.MaxValue / 2;
    }
}
