namespace SlimeFarm.Engine;

/// <summary>A list that may change while it runs: who leaves is not called any more, who comes is called from the next run on.</summary>
sealed class RunList<T> where T : class
{
    readonly List<T?> _items = [];
    bool _hasGaps;

    public void Add(T item) => _items.Add(item);

    public void Remove(T item)
    {
        var at = _items.IndexOf(item);
        if (at < 0)
            return;
        _items[at] = null;
        _hasGaps = true;
    }

    public void Run(Action<T> call)
    {
        if (_hasGaps)
            _items.RemoveAll(static i => i == null);
        _hasGaps = false;
        for (int i = 0, count = _items.Count; i < count; i++)
        {
            if (_items[i] is not { } item)
                continue;
            try
            {
                call(item);
            }
            catch (Exception e)
            {
                Log.Exception(e, $"An update of {item.GetType().Name} failed");
            }
        }
    }

    public void Clear() => _items.Clear();
}
