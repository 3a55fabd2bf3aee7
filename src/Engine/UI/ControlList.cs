using System.Collections;

namespace SlimeFarm.Engine;

/// <summary>The children of a control, back to front. Works with collection initialisers: <c>Children = { title, button }</c>.</summary>
public sealed class ControlList : IReadOnlyList<Control>
{
    readonly List<Control> _items = [];
    readonly Control _owner;

    internal ControlList(Control owner) => _owner = owner;

    public int Count => _items.Count;

    public Control this[int index] => _items[index];

    public void Add(Control child) => Insert(_items.Count, child);

    /// <summary>Takes the child from wherever it was; an index beyond the end means last.</summary>
    public void Insert(int index, Control child)
    {
        child.Parent?.Children.Take(child);
        _items.Insert(Math.Clamp(index, 0, _items.Count), child);
        child.Attach(_owner);
    }

    /// <summary>Takes the child off the screen and ends its movements.</summary>
    public bool Remove(Control child)
    {
        if (!Take(child))
            return false;
        EndTweens(child);
        return true;
    }

    public void Clear()
    {
        while (_items.Count > 0)
            Remove(_items[^1]);
    }

    bool Take(Control child)
    {
        if (!_items.Remove(child))
            return false;
        child.Attach(null);
        _owner.InvalidateLayout();
        return true;
    }

    static void EndTweens(Control control)
    {
        Tween.Kill(control);
        for (var i = 0; control.HasChildren && i < control.Children.Count; i++)
            EndTweens(control.Children[i]);
    }

    public int IndexOf(Control child) => _items.IndexOf(child);

    /// <summary>Another place among the brothers and sisters; the last one is drawn on top and hit first.</summary>
    public void Move(Control child, int index)
    {
        if (!_items.Remove(child))
            return;
        _items.Insert(Math.Clamp(index, 0, _items.Count), child);
        _owner.InvalidateLayout();
    }

    public List<Control>.Enumerator GetEnumerator() => _items.GetEnumerator();

    IEnumerator<Control> IEnumerable<Control>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
