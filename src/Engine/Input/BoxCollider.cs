namespace SlimeFarm.Engine;

/// <summary>
/// The part of an object that the pointer can touch. It follows the object's place, turn and size; size 0 is never touched.
/// </summary>
public sealed class BoxCollider : Component
{
    public Vector2 Size { get; set; } = Vector2.One;

    /// <summary>Where several pictures are seen, or none, the higher priority wins; among equals, what is drawn later.</summary>
    public int Priority { get; set; }

    public Vector2 Offset { get; set; }

    /// <summary>Only its picture can be touched, not the air around that.</summary>
    public bool NeedsToBeSeen { get; set; }

    /// <summary>For a part of something larger: who touches it touches that, and it can't be touched while that can't.</summary>
    public BoxCollider? Whole { get; set; }

    /// <summary>The upright box around it in the world.</summary>
    public Bounds Bounds => Bounds.Around(Offset, Size).Through(Transform.World);

    public bool Contains(Vector2 world) =>
        IsRunning && Whole is null or { IsRunning: true } && Size.X > 0 && Size.Y > 0 && Matrix3x2.Invert(Transform.World, out var toLocal)
        && Bounds.Around(Offset, Size).Contains(Vector2.Transform(world, toLocal));

    /// <summary>Closes around the pixels of a picture that can be seen.</summary>
    public void Fit(Sprite sprite)
    {
        var seen = sprite.OpaqueBounds;
        (Size, Offset) = (seen.Max - seen.Min, seen.Center);
    }

    protected override void OnEnabled() => StageHits.Add(this);

    protected override void OnDisabled() => StageHits.Remove(this);
}
