namespace SlimeFarm;

/// <summary>Small moves of a point.</summary>
public static class VectorExtensions
{
    public static Vector2 OffsetX(this Vector2 point, float by) => new(point.X + by, point.Y);

    public static Vector2 OffsetY(this Vector2 point, float by) => new(point.X, point.Y + by);

    /// <summary>Moved sideways by a random amount between both.</summary>
    public static Vector2 OffsetX(this Vector2 point, float min, float max) => point.OffsetX(Rng.Shared.Range(min, max));

    /// <summary>Moved up by a random amount between both.</summary>
    public static Vector2 OffsetY(this Vector2 point, float min, float max) => point.OffsetY(Rng.Shared.Range(min, max));
}
