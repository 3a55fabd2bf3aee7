namespace SlimeFarm;

/// <summary>The world's outer box: everything on the stage lies in it.</summary>
public sealed class GameObjectMainContainer : Component
{
    static readonly Vector2 RandomReach = new(1.08f, 1.9215f);

    /// <summary>What the camera sees, in world units.</summary>
    public float Width => Services.Get<ManagerCamera>().MainCamera.Size.X;

    public float Height => Services.Get<ManagerCamera>().MainCamera.Size.Y;

    public Vector2 GetRandomPositionInWorld() =>
        new(Rng.Shared.Range(-RandomReach.X, RandomReach.X), Rng.Shared.Range(-RandomReach.Y, RandomReach.Y));
}
