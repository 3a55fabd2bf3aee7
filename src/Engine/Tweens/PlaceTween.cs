namespace SlimeFarm.Engine;

/// <summary>Moves a transform on one axis or both, straight or in hops. An axis that it does not name belongs to others.</summary>
sealed class PlaceTween(Transform transform, float? x, float? y, float seconds, bool world) : Tween(transform, seconds)
{
    Vector2 _from;
    Vector2 _to;

    public bool IsRelative { get; init; }

    /// <summary>Of the arcs; 0 moves straight.</summary>
    public float Height { get; init; }

    public int Jumps { get; init; } = 1;

    Vector2 Place
    {
        get => world ? transform.Position : transform.LocalPosition;
        set
        {
            if (world)
                transform.Position = value;
            else
                transform.LocalPosition = value;
        }
    }

    protected override void Begin()
    {
        _from = Place;
        _to = IsRelative ? _from + new Vector2(x ?? 0, y ?? 0) : new Vector2(x ?? _from.X, y ?? _from.Y);
    }

    protected override void Apply(float part)
    {
        var place = Vector2.Lerp(_from, _to, part) + new Vector2(0, Arc(part * Jumps));
        var now = Place;
        Place = new Vector2(x == null ? now.X : place.X, y == null ? now.Y : place.Y);
    }

    float Arc(float hops)
    {
        var part = hops - MathF.Floor(hops);
        return Height * 4 * part * (1 - part);
    }
}
