namespace SlimeFarm.Engine;

/// <summary>
/// A list or grid of any length. Only the rows near the view of the scroll area around it exist, and they are used again for other
/// entries. It is always as high as all its rows, so it can also stand in the middle of a longer page.
/// </summary>
/// <param name="make">Makes a row and binds its handlers; called once per row object.</param>
/// <param name="show">Puts an entry into a row; called whenever the row comes into view and at every refresh.</param>
public class LongList<T>(Func<T> make, Action<T, int> show) : Control, IUpdate where T : Control
{
    const float AppearDistance = 600;
    const float RecycleDistance = 700;

    readonly List<T> _rows = [];
    readonly Stack<T> _free = [];
    readonly Dictionary<int, float> _heights = [];
    int _first;

    /// <summary>Height of a row; where rows measure themselves, a guess for those not seen yet.</summary>
    public float RowHeight { get; init; } = 100;

    /// <summary>Each row is as high as its content.</summary>
    public bool RowsMeasure { get; init; }

    public int Columns { get; init; } = 1;

    /// <summary>Width of the cells of a grid; 0 shares the whole width among the columns.</summary>
    public float CellWidth { get; init; }

    public Vector2 Spacing { get; init; }

    public Edges Padding { get; init; }

    public int Count { get; private set; }

    int LineCount => (Count + Columns - 1) / Columns;

    ScrollArea? Area => FindParent<ScrollArea>();

    /// <summary>Sets how many entries there are and shows them anew.</summary>
    public void SetCount(int count, bool toTop = true)
    {
        Count = count;
        Subject = count; // as in a RowPool
        _heights.Clear();
        if (toTop && Area is { } area)
            area.Shift = Vector2.Zero;
        while (_rows.Count > 0 && _first + _rows.Count > count)
            Recycle(_rows.Count - 1);
        Refresh();
        InvalidateLayout();
    }

    /// <summary>Shows the entries in view anew.</summary>
    public void Refresh()
    {
        for (var i = 0; i < _rows.Count; i++)
            Show(_rows[i], _first + i);
    }

    /// <summary>The row that shows the entry now, if it is near the view.</summary>
    public T? RowAt(int index) => index >= _first && index < _first + _rows.Count ? _rows[index - _first] : null;

    /// <summary>Scrolls an entry to the top of the view, or as far below it as <paramref name="offset"/> says.</summary>
    public void GoTo(int index, float offset = 0, float seconds = 0)
    {
        LayoutNow();
        if (Area is { } area)
            area.MoveTo(new Vector2(area.Shift.X, PlaceInArea(area) + TopOf(index / Columns) - offset), seconds);
    }

    void IUpdate.Update()
    {
        if (Size.Y <= 0)
            return;
        var (top, bottom) = View();
        var (from, to) = Lines(top - AppearDistance, bottom + AppearDistance);
        var isShort = from * Columns < _first || Math.Min(Count, to * Columns) > _first + _rows.Count;
        var (keepFrom, keepTo) = Lines(top - RecycleDistance, bottom + RecycleDistance);
        if (isShort || _first < keepFrom * Columns || _first + _rows.Count > keepTo * Columns)
            InvalidateLayout();
    }

    protected override Vector2 MeasureContent(float maxWidth)
    {
        var width = CellWidth > 0 ? Columns * (CellWidth + Spacing.X) - Spacing.X + Padding.Sum.X : float.IsFinite(maxWidth) ? maxWidth : 0;
        return new Vector2(width, Math.Max(0, TopOf(LineCount) - Spacing.Y) + Padding.Bottom);
    }

    protected override void Arrange(Vector2 size)
    {
        var (top, bottom) = View();
        var (keepFrom, keepTo) = Lines(top - RecycleDistance, bottom + RecycleDistance);
        while (_rows.Count > 0 && _first < keepFrom * Columns)
            RecycleFirst();
        while (_rows.Count > 0 && _first + _rows.Count > keepTo * Columns)
            Recycle(_rows.Count - 1);
        var (from, to) = Lines(top - AppearDistance, bottom + AppearDistance);
        if (_rows.Count == 0)
            _first = from * Columns;
        while (_first > from * Columns)
            TakeFirst();
        while (_first + _rows.Count < Math.Min(Count, to * Columns))
            Take(_rows.Count, _first + _rows.Count);
        PlaceRows(size);
    }

    void PlaceRows(Vector2 size)
    {
        var width = CellWidth > 0 ? CellWidth : (size.X - Padding.Sum.X - (Columns - 1) * Spacing.X) / Columns;
        var y = TopOf(_first / Columns);
        for (var start = 0; start < _rows.Count; start += Columns)
        {
            var height = RowsMeasure ? 0 : RowHeight;
            var end = Math.Min(start + Columns, _rows.Count);
            for (var i = start; RowsMeasure && i < end; i++)
                height = Math.Max(height, _rows[i].Measure(width).Y);
            for (var i = start; i < end; i++)
                _rows[i].SetPlace(new Vector2(Padding.Left + (i - start) * (width + Spacing.X), y), new Vector2(width, height));
            Remember((_first + start) / Columns, height);
            y += height + Spacing.Y;
        }
    }

    /// <summary>A row that is not as high as was thought changes the height of the whole list, which then is laid out again.</summary>
    void Remember(int line, float height)
    {
        if (!RowsMeasure || HeightOf(line) == height)
            return;
        _heights[line] = height;
        Ui.LayoutAgain(this);
    }

    float HeightOf(int line) => RowsMeasure ? _heights.GetValueOrDefault(line, RowHeight) : RowHeight;

    float TopOf(int line)
    {
        if (!RowsMeasure)
            return Padding.Top + line * (RowHeight + Spacing.Y);
        var top = Padding.Top;
        for (var i = 0; i < line; i++)
            top += HeightOf(i) + Spacing.Y;
        return top;
    }

    /// <summary>The lines that touch a part of the list: from the first up to, but without, the last.</summary>
    (int From, int To) Lines(float top, float bottom)
    {
        if (!RowsMeasure)
        {
            var line = RowHeight + Spacing.Y;
            var first = Math.Clamp((int)MathF.Floor((top - Padding.Top) / line), 0, LineCount);
            return (first, Math.Clamp((int)MathF.Ceiling((bottom - Padding.Top) / line), first, LineCount));
        }
        var (from, y) = (0, Padding.Top);
        while (from < LineCount && y + HeightOf(from) < top)
            y += HeightOf(from++) + Spacing.Y;
        var to = from;
        while (to < LineCount && y < bottom)
            y += HeightOf(to++) + Spacing.Y;
        return (from, to);
    }

    /// <summary>The part of the list that can be seen.</summary>
    (float Top, float Bottom) View()
    {
        if (Area is not { } area)
            return (0, float.MaxValue);
        var top = area.Shift.Y - PlaceInArea(area);
        return (top, top + area.Size.Y);
    }

    float PlaceInArea(ScrollArea area)
    {
        var y = 0f;
        for (Control? at = this; at != null && at != area.Content; at = at.Parent)
            y += at.Place.Y;
        return y;
    }

    void TakeFirst()
    {
        _first--;
        Take(0, _first);
    }

    void Take(int at, int index)
    {
        if (!_free.TryPop(out var row))
            row = Add(make());
        row.Visible = true;
        Children.Move(row, at == 0 ? 0 : Children.Count); // the keyboard goes through the rows in their order
        _rows.Insert(at, row);
        Show(row, index);
    }

    void RecycleFirst()
    {
        Recycle(0);
        _first++;
    }

    void Recycle(int at)
    {
        Tween.Kill(_rows[at]);
        _rows[at].Visible = false;
        _free.Push(_rows[at]);
        _rows.RemoveAt(at);
    }

    void Show(T row, int index)
    {
        try
        {
            show(row, index);
        }
        catch (Exception e)
        {
            Log.Exception(e, $"Showing entry {index} in a {typeof(T).Name} failed");
        }
    }
}
