namespace SlimeFarm.Engine;

/// <summary>The ground that can be walked on: one upright rectangle in the world. Agents keep the map while it is laid out anew.</summary>
public sealed class NavMap
{
    /// <summary>What a point loses on its way through nested objects: one set onto the edge still lies on the map.</summary>
    const float Rounding = 0.001f;

    Vector2 _min;
    Vector2 _max;

    public void Lay(Vector2 center, Vector2 halfSize)
    {
        _min = center - Vector2.Abs(halfSize);
        _max = center + Vector2.Abs(halfSize);
    }

    /// <summary>The edge belongs to the map.</summary>
    public bool Contains(Vector2 point) => Vector2.DistanceSquared(Clamp(point), point) <= Rounding * Rounding;

    /// <summary>The point itself, or the nearest one on the map.</summary>
    public Vector2 Clamp(Vector2 point) => Vector2.Clamp(point, _min, _max);
}
