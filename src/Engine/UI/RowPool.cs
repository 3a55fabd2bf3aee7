namespace SlimeFarm.Engine;

/// <summary>
/// Rows of a list that are made once and used again and again. Whoever double-clicks a row away leaves the next one alone, which has moved
/// up: the list's <see cref="Control.Subject"/> is how many there are. Rows that change places otherwise say what they show in their own.
/// </summary>
public sealed class RowPool<T>(Control parent, Func<T> make) where T : Control
{
    readonly List<T> _taken = [];
    readonly Stack<T> _free = [];

    /// <summary>The rows in use, in the order in which they were taken.</summary>
    public IReadOnlyList<T> Taken => _taken;

    public Control Parent => parent;

    /// <summary>Takes a row; it stands after the others if wanted, else where it stood before.</summary>
    public T Get(bool asLast = true)
    {
        if (!_free.TryPop(out var row))
            row = parent.Add(make());
        else if (asLast)
            row.BringToFront();
        row.Visible = true;
        _taken.Add(row);
        parent.Subject = _taken.Count;
        return row;
    }

    /// <summary>Gives a row back and ends its movements; a row that is not in use is ignored.</summary>
    public void Release(T row)
    {
        if (!_taken.Remove(row))
            return;
        Tween.Kill(row);
        row.Visible = false;
        _free.Push(row);
        parent.Subject = _taken.Count;
    }

    public void ReleaseAll()
    {
        while (_taken.Count > 0)
            Release(_taken[^1]);
    }
}
