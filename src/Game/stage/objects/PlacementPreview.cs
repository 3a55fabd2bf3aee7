namespace SlimeFarm;

/// <summary>Shows at the pointer where something would be put: its picture in a box that says yes or no.</summary>
public abstract class PlacementPreview : Component
{
    public static readonly Color Yes = new(0, 1, 0), No = new(1, 0, 0);

    const float Margin = 0.1f, LineWidth = 0.004f, LineGlow = 1.5f;

    public required StageObjectSpriteViewer Viewer { get; init; }

    public required SpriteRenderer Box { get; init; }

    /// <summary>Hangs an empty box below a preview's node, for templates.</summary>
    public static SpriteRenderer BuildBox(SceneObject thing) => new SceneObject("Box", thing).Add(new SpriteRenderer
    {
        Sprite = Assets.Sprite("Building/_PreviewForInstall"),
        Mode = SpriteMode.Sliced,
        SortingOrder = -1,
    });

    public void SetLocalPosition(Vector2 localPosition) => Transform.LocalPosition = localPosition;

    public void SetBoxColor(Color color)
    {
        Box.Tint = color;
        Viewer.UpdateShader_Outline(color, 1, LineGlow, LineWidth);
    }

    /// <summary>Says no.</summary>
    public void ShakeBox()
    {
        Shake(Box.Transform, 0.05f);
        Shake(Viewer.Renderer.Transform, 0.025f);
    }

    protected void Show(Sprite? picture)
    {
        Viewer.Renderer.Sprite = picture;
        Viewer.FitBoxCollider();
        var body = Viewer.Collider;
        Box.Size = body.Size + new Vector2(Margin + 2 * Math.Abs(body.Offset.X), Margin);
    }

    static void Shake(Transform part, float strength)
    {
        Tween.Kill(part);
        part.LocalPosition = Vector2.Zero;
        Tween.ShakePosition(part, new Vector2(strength, 0), 0.3f, vibrato: 20);
    }
}
