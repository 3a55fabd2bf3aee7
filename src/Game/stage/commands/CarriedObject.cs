namespace SlimeFarm;

/// <summary>Lets an object ride on an actor's head, through every hop, squash and nod of the body.</summary>
public sealed class CarriedObject : Component, ILateUpdate
{
    public required SpriteRenderer Body { get; init; }

    /// <summary>Where it lies while the body rests.</summary>
    public required Vector2 Place { get; init; }

    public void LateUpdate() =>
        Transform.LocalPosition = Vector2.Transform(Place, Body.Pose.Matrix) * new Vector2(Body.FlipX ? -1 : 1, 1);
}
