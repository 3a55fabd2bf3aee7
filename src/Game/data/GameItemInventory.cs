namespace SlimeFarm;

/// <summary>Counts of items, with events. Purse, pockets, windmill and learnt recipes are all of this kind.</summary>
public class GameItemInventory
{
    readonly Dictionary<EItemType, Action<int, int>> _callbacks = [];

    /// <summary>Counts in the order in which the items first came; an emptied entry stays.</summary>
    [Essential]
    public Dictionary<EItemType, int> Items { get; set; } = [];

    /// <summary>The item and its new count.</summary>
    public event Action<EItemType, int>? OnItemCountUpdated;

    /// <summary>True while no item ever came in.</summary>
    public bool IsEmpty => Items.Count == 0;

    /// <summary>Calls back with the new count and the change whenever items of one type come or go.</summary>
    public virtual void RegisterItemCountUpdated(EItemType type, Action<int, int> callback) =>
        _callbacks[type] = _callbacks.GetValueOrDefault(type) + callback;

    public virtual void UnregisterItemCountUpdated(EItemType type, Action<int, int> callback)
    {
        if (_callbacks.GetValueOrDefault(type) - callback is { } left)
            _callbacks[type] = left;
        else
            _callbacks.Remove(type);
    }

    /// <summary>Takes over a copy of the counts.</summary>
    public virtual void Initialize(IReadOnlyDictionary<EItemType, int> counts) => Items = new Dictionary<EItemType, int>(counts);

    public virtual int GetItemCount(EItemType type) => Items.GetValueOrDefault(type);

    public int GetTotalCount()
    {
        var total = 0;
        foreach (var count in Items.Values)
            total += count;
        return total;
    }

    public virtual void SetItemCount(EItemType type, int count) => Change(type, count);

    public void AddItem(EItemType type, int count) => AddItem(type, count, default);

    /// <summary>Adds, and keeps the new count within the limits unless they are (0, 0).</summary>
    public virtual void AddItem(EItemType type, int count, (int Min, int Max) minMax)
    {
        if (!IsPositive(count))
            return;
        var sum = (int)Math.Min((long)GetItemCount(type) + count, int.MaxValue);
        Change(type, minMax == default ? sum : Math.Clamp(sum, minMax.Min, minMax.Max));
    }

    /// <summary>Takes items away; false, and nothing changes, when there are too few.</summary>
    public virtual bool ConsumeItem(EItemType type, int count)
    {
        if (!IsPositive(count) || GetItemCount(type) < count)
            return false;
        Change(type, GetItemCount(type) - count);
        return true;
    }

    /// <summary>Whether so many are here; an item that never came in is missing even when none is asked for.</summary>
    public virtual bool HasItem(EItemType type, int count) => count >= 0 && Items.TryGetValue(type, out var held) && held >= count;

    /// <summary>Forgets all counts without telling anybody.</summary>
    public void Clear() => Items.Clear();

    void Change(EItemType type, int count)
    {
        var change = count - GetItemCount(type);
        Items[type] = count;
        OnItemCountUpdated?.Invoke(type, count);
        _callbacks.GetValueOrDefault(type)?.Invoke(count, change);
    }

    static bool IsPositive(int count)
    {
        if (count > 0)
            return true;
        Log.Warning($"무조건 양수여야한다. {count}");
        return false;
    }
}
