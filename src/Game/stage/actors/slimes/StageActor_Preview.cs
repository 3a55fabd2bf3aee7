namespace SlimeFarm;

/// <summary>Shows at the pointer where an actor would be put: its picture in a box that says yes or no.</summary>
public sealed class StageActor_Preview : Component
{
    const float Margin = 0.1f;

    public required StageObjectSpriteViewer Viewer { get; init; }

    public required SpriteRenderer Box { get; init; }

    /// <summary>Takes on the looks of a kind of actor.</summary>
    public void SetPreviewActor(StageActorData actorData)
    {
        Viewer.Renderer.Sprite = actorData.Prefab?.Model.Get<StageActorBase>()?.Viewer.Renderer.Sprite;
        Viewer.FitBoxCollider();
        var body = Viewer.Collider;
        Box.Size = body.Size + new Vector2(Margin + 2 * Math.Abs(body.Offset.X), Margin);
    }

    public void SetLocalPosition(Vector2 localPosition) => Transform.LocalPosition = localPosition;

    public void SetBoxColor(Color color) => Box.Tint = color;

    /// <summary>Says no.</summary>
    public void ShakeBox()
    {
        Tween.Kill(Box.Transform);
        Box.Transform.LocalPosition = Vector2.Zero;
        Tween.ShakePosition(Box.Transform, new Vector2(0.05f, 0), 0.3f, vibrato: 20);
    }
}
