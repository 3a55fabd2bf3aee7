namespace SlimeFarm.Engine;

public partial class Control
{
    /// <summary>A width or height that follows the content.</summary>
    public const float Auto = float.NaN;

    Anchors _anchors = Anchors.TopLeft;
    Vector2? _pivot;
    Vector2 _position;
    Edges _margin;
    float _width = Auto;
    float _height = Auto;
    float _minWidth;
    float _minHeight;
    float _maxWidth = float.PositiveInfinity;
    float _grow;
    Align? _ownAlign;
    Vector2 _place;
    Vector2 _size;
    bool _dirty = true;
    (float For, Vector2 Size)? _measured;
    (float For, Vector2 Size)? _measuredBefore;

    public Anchors Anchors
    {
        get => _anchors;
        set => Change(ref _anchors, value);
    }

    /// <summary>The point of the control that lies on <see cref="Position"/>; unless set, the same as the anchor.</summary>
    public Vector2 Pivot
    {
        get => _pivot ?? (_anchors.Min + _anchors.Max) / 2;
        set => Change(ref _pivot, value);
    }

    /// <summary>Where the pivot lies, measured from the anchor. Rows and columns place their children themselves.</summary>
    public Vector2 Position
    {
        get => _position;
        set => Change(ref _position, value);
    }

    /// <summary>Distance from the anchors on the sides on which the control stretches.</summary>
    public Edges Margin
    {
        get => _margin;
        set => Change(ref _margin, value);
    }

    /// <summary>The wished width, or <see cref="Auto"/>.</summary>
    public float Width
    {
        get => _width;
        set => Change(ref _width, value);
    }

    /// <summary>The wished height, or <see cref="Auto"/>.</summary>
    public float Height
    {
        get => _height;
        set => Change(ref _height, value);
    }

    public float MinWidth
    {
        get => _minWidth;
        set => Change(ref _minWidth, value);
    }

    public float MinHeight
    {
        get => _minHeight;
        set => Change(ref _minHeight, value);
    }

    public float MaxWidth
    {
        get => _maxWidth;
        set => Change(ref _maxWidth, value);
    }

    /// <summary>Share of the room that is left over in a row or column; 0 keeps the wished size.</summary>
    public float Grow
    {
        get => _grow;
        set => Change(ref _grow, value);
    }

    /// <summary>Place across the row or column, where it differs from the others'.</summary>
    public Align? OwnAlign
    {
        get => _ownAlign;
        set => Change(ref _ownAlign, value);
    }

    /// <summary>Reading answers the size as it was laid out, setting wishes for one.</summary>
    public Vector2 Size
    {
        get => _size;
        set
        {
            Width = value.X;
            Height = value.Y;
        }
    }

    /// <summary>Upper left corner in the parent, as it was laid out.</summary>
    public Vector2 Place => _place;

    /// <summary>The size that the control would like when it may be at most so wide.</summary>
    public Vector2 Measure(float maxWidth = float.PositiveInfinity)
    {
        maxWidth = Math.Min(maxWidth, _maxWidth);
        if (_measured is { } last && last.For == maxWidth)
            return last.Size;
        if (_measuredBefore is not { } earlier || earlier.For != maxWidth)
            earlier = (maxWidth, MeasureWished(maxWidth));
        (_measured, _measuredBefore) = (earlier, _measured);
        return earlier.Size;
    }

    /// <summary>Lays out what has changed on the whole canvas at once; sizes can be read right after.</summary>
    public void LayoutNow()
    {
        var root = this;
        while (root.Parent != null)
            root = root.Parent;
        root.LayoutRoot();
    }

    /// <summary>Something changed that touches sizes or places: they are found again before the next drawing.</summary>
    protected internal void InvalidateLayout()
    {
        if (_dirty && _measured == null)
            return; // so is everything above
        _measured = _measuredBefore = null;
        _dirty = true;
        Parent?.InvalidateLayout();
    }

    /// <summary>The size of the content when it may be at most so wide.</summary>
    protected virtual Vector2 MeasureContent(float maxWidth)
    {
        var size = Vector2.Zero;
        for (var i = 0; i < _children?.Count; i++)
        {
            if (_children[i] is { Visible: true } child)
                size = Vector2.Max(size, child.Measure(maxWidth - child._margin.Sum.X) + child._margin.Sum + Vector2.Abs(child._position));
        }
        return size;
    }

    /// <summary>Gives the children their places; the control's own size is known.</summary>
    protected virtual void Arrange(Vector2 size)
    {
        for (var i = 0; i < _children?.Count; i++)
        {
            if (_children[i] is { Visible: true } child)
                child.PlaceByAnchors(size);
        }
    }

    /// <summary>Called by the parent's <see cref="Arrange"/>.</summary>
    public void SetPlace(Vector2 place, Vector2 size)
    {
        _place = place;
        if (_size == size && !_dirty)
            return;
        _size = size;
        Arrange(size);
        _dirty = false;
    }

    private protected virtual void LayoutRoot() => SetPlace(_place, Measure());

    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        InvalidateLayout();
    }

    Vector2 MeasureWished(float maxWidth)
    {
        if (!float.IsNaN(_width) && !float.IsNaN(_height))
            return new Vector2(_width, _height);
        var content = MeasureContent(float.IsNaN(_width) ? maxWidth : _width);
        return new Vector2(
            float.IsNaN(_width) ? Math.Max(content.X, _minWidth) : _width,
            float.IsNaN(_height) ? Math.Max(content.Y, _minHeight) : _height);
    }

    void PlaceByAnchors(Vector2 parent)
    {
        var start = _anchors.Min * parent;
        var span = _anchors.Max * parent - start - _margin.Sum;
        var size = Measure(_anchors.StretchesX ? span.X : float.PositiveInfinity);
        var place = start + _position - Pivot * size;
        if (_anchors.StretchesX)
            (place.X, size.X) = (start.X + _margin.Left + _position.X, span.X);
        if (_anchors.StretchesY)
            (place.Y, size.Y) = (start.Y + _margin.Top + _position.Y, span.Y);
        SetPlace(place, size);
    }
}

/// <summary>Place of things within more room than they need.</summary>
public enum Align { Start, Center, End, Stretch }
