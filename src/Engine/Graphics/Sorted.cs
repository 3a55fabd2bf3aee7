namespace SlimeFarm.Engine;

/// <summary>
/// Has a place in the drawing order: row, layer, order, then age. Below a <see cref="SortingGroup"/> that place counts inside the group
/// only.
/// </summary>
public abstract class Sorted : Component
{
    static long _made;

    readonly long _number = ++_made;
    int _layer = SortingLayers.Default;
    int _order;
    int _row = int.MaxValue;
    SortingGroup? _group;
    int _groupVersion = -1;

    /// <summary>A name that nobody defined throws and changes nothing.</summary>
    public string SortingLayer
    {
        get => SortingLayers.NameOf(_layer);
        set => Change(ref _layer, SortingLayers.IndexOf(value));
    }

    public int SortingOrder
    {
        get => _order;
        set => Change(ref _order, value);
    }

    /// <summary>How far back it stands, for the layers on the ground. What nobody has placed lies behind all the rest.</summary>
    public int Row
    {
        get => _row;
        set => Change(ref _row, value);
    }

    /// <summary>The layer on which the outermost group lies.</summary>
    internal int StageLayer => Group is { } group ? group.StageLayer : _layer;

    /// <summary>The nearest group around this part, itself not counted.</summary>
    SortingGroup? Group
    {
        get
        {
            if (_groupVersion == DrawingOrder.Version)
                return _group;
            _groupVersion = DrawingOrder.Version;
            return _group = FindGroup();
        }
    }

    int Depth => Group is { } group ? group.Depth + 1 : 0;

    /// <summary>Below 0 when <paramref name="a"/> is drawn before <paramref name="b"/>.</summary>
    internal static int Compare(Sorted a, Sorted b)
    {
        var (one, other) = (a, b);
        var deeper = a.Depth - b.Depth;
        for (var i = deeper; i > 0; i--)
            one = one.Group!;
        for (var i = deeper; i < 0; i++)
            other = other.Group!;
        if (one == other)
            return deeper; // one is the group of the other
        while (one.Group != other.Group)
            (one, other) = (one.Group!, other.Group!);
        return one.ComparePlace(other);
    }

    int ComparePlace(Sorted other)
    {
        if (_row != other._row && SortingLayers.IsOnGround(_layer) && SortingLayers.IsOnGround(other._layer))
            return other._row.CompareTo(_row);
        if (_layer != other._layer)
            return _layer.CompareTo(other._layer);
        if (_order != other._order)
            return _order.CompareTo(other._order);
        return Object == other.Object ? _number.CompareTo(other._number) : Object.Age.CompareTo(other.Object.Age);
    }

    SortingGroup? FindGroup()
    {
        if (this is SortingGroup { SortsAlone: true })
            return null;
        for (var at = this is SortingGroup ? Object.Parent : Object; at != null; at = at.Parent)
        {
            if (at.Get<SortingGroup>() is { IsRunning: true } group)
                return group;
        }
        return null;
    }

    void Change(ref int part, int value)
    {
        if (part == value)
            return;
        part = value;
        DrawingOrder.Resort();
    }
}
