namespace SlimeFarm;

/// <summary>Keeps a picture in step with another one, so that a glow can be laid behind a body.</summary>
public sealed class SpriteRendererFollower : Component, ILateUpdate
{
    public required SpriteRenderer ParentRenderer { get; init; }

    public required SpriteRenderer ChildRenderer { get; init; }

    public void LateUpdate()
    {
        ChildRenderer.Sprite = ParentRenderer.Sprite;
        ChildRenderer.FlipX = ParentRenderer.FlipX;
        ChildRenderer.FlipY = ParentRenderer.FlipY;
        ChildRenderer.Tint = ParentRenderer.Tint;
        ChildRenderer.Pose = ParentRenderer.Pose;
    }
}
