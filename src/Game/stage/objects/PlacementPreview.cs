namespace SlimeFarm;

/// <summary>Shows at the pointer where something would be put: its picture in a box that says yes or no, by colour and by a sign.</summary>
public abstract class PlacementPreview : Component
{
    public static readonly Color Yes = Color.Hex("#35e04e"), No = Color.Hex("#ff4d6d");

    const float Margin = 0.1f, LineWidth = 0.004f, BlameWidth = 0.008f, LineGlow = 1.5f;

    /// <summary>How much is left of a picture that cannot stand here.</summary>
    const float Refused = 0.55f;

    readonly List<StagePropBuilding> _blamed = [];
    SpriteRenderer? _verdict;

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
        Viewer.Renderer.Alpha = color == No ? Refused : 1;
        _verdict ??= HangVerdict();
        _verdict.Sprite = Assets.Sprite(color == No ? "Sign/no" : "Sign/yes");
    }

    /// <summary>Lights up what is in the way, and nothing else.</summary>
    public void Blame(List<StagePropBuilding> inTheWay)
    {
        for (var i = _blamed.Count - 1; i >= 0; i--)
        {
            if (inTheWay.Contains(_blamed[i]))
                continue;
            if (_blamed[i].IsAlive())
                _blamed[i].ApplyOutlineEffect(false);
            _blamed.RemoveAt(i);
        }
        for (var i = 0; i < inTheWay.Count; i++)
        {
            if (_blamed.Contains(inTheWay[i]))
                continue;
            inTheWay[i].Viewer.UpdateShader_Outline(No, 1, LineGlow, BlameWidth);
            _blamed.Add(inTheWay[i]);
        }
    }

    /// <summary>Says no.</summary>
    public virtual void ShakeBox() => Shake(Box.Transform, 0.05f);

    /// <summary>The picture stands in the depth of its kind; the preview's own place stays on the lane.</summary>
    protected void Show(Sprite? picture, StagePropData? kind = null)
    {
        Box.Object.SetParent(Viewer.Stand.Object, keepWorldPose: false);
        Viewer.Stand.LocalPosition = new Vector2(0, kind?.GetDepth(Services.Get<ManagerCamera>().Yard) ?? 0);
        Viewer.Renderer.Sprite = picture;
        Viewer.FitBoxCollider();
        var body = Viewer.Collider;
        Box.Size = body.Size + new Vector2(Margin + 2 * Math.Abs(body.Offset.X), Margin);
    }

    /// <summary>Beside the box's corner: over its middle, the picture that hangs from the pointer would hide it.</summary>
    SpriteRenderer HangVerdict()
    {
        var corner = ScreenSized.Hang(Viewer.Stand.Object, "Verdict", 0, share: 0.6f);
        corner.Transform.LocalPosition = Box.Size * new Vector2(-0.5f, 1);
        var sign = new SceneObject("Sign", corner);
        sign.Transform.LocalPosition = new Vector2(-Margin);
        return sign.Add<SpriteRenderer>();
    }

    protected static void Shake(Transform part, float strength, int vibrato = 20)
    {
        Tween.Kill(part);
        part.LocalPosition = Vector2.Zero;
        Tween.ShakePosition(part, new Vector2(strength, 0), 0.3f, vibrato: vibrato);
    }
}
