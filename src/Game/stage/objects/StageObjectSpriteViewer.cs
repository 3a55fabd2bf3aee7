namespace SlimeFarm;

/// <summary>The picture of a stage object: which one it is, where it looks, how it is drawn, and where it can be touched.</summary>
public sealed partial class StageObjectSpriteViewer
{
    EUntouched _unfound, _deaf;

    /// <summary>The node that stands on the farm; the pictures hang below it.</summary>
    public required Transform Owner { get; init; }

    /// <summary>The body. The node above it is the visual root; its own node carries hit box and pointer listener.</summary>
    public required SpriteRenderer Renderer { get; init; }

    /// <summary>Draws a glow behind the body; hidden until somebody shows its object.</summary>
    public SpriteRenderer? RendererBack { get; init; }

    public required SortingGroup SortingGroup { get; init; }

    public required BoxCollider Collider { get; init; }

    /// <summary>Where an actor holds what it carries.</summary>
    public Transform? WorkingHandle { get; set; }

    /// <summary>Whether the drawing itself looks to the right.</summary>
    public bool SpriteLookAtRight { get; init; }

    /// <summary>The object has turned; tells whether the picture is now flipped.</summary>
    public event Action<bool>? OnChangedViewDirection;

    /// <summary>The node between the object and its picture: squashes and hops of the whole look happen here.</summary>
    public Transform VisualRoot => Renderer.Object.Parent!.Transform;

    /// <summary>The node above the visual root: it has the size of its place in the yard, and carries shadow and emote as well.</summary>
    public Transform Stand => VisualRoot.Object.Parent!.Transform;

    /// <summary>1 when the picture is flipped, else -1.</summary>
    public int Direction => Renderer.FlipX ? 1 : -1;

    public float BodyWidth => Renderer.Sprite?.BodySize.X ?? 0;

    public float BodyHeight => Renderer.Sprite?.BodySize.Y ?? 0;

    /// <summary>The body's box around the feet, as rules see it.</summary>
    public Bounds Rect => new(new Vector2(-BodyWidth / 2, 0), new Vector2(BodyWidth / 2, BodyHeight));

    public bool IsActiveRenderer => Renderer.Object.Active;

    /// <summary>
    /// Hangs the look of a stage object below its node, for templates: the visual root, and on it the picture with hit box and pointer
    /// listener, all sorted as one and standing on a shadow.
    /// </summary>
    public static StageObjectSpriteViewer Build(SceneObject thing, Sprite? sprite, bool looksRight = false, bool hasBack = false)
    {
        var sortingGroup = thing.Add<SortingGroup>();
        var stand = new SceneObject("Stand", thing);
        var visualRoot = new SceneObject("VisualRoot", stand);
        var picture = new SceneObject("Sprite", visualRoot);
        var renderer = picture.Add(new SpriteRenderer { Sprite = sprite });
        stand.Add(new ContactShadow { Owner = renderer });
        var viewer = new StageObjectSpriteViewer
        {
            Owner = thing.Transform,
            Renderer = renderer,
            RendererBack = hasBack ? BuildBack(renderer) : null,
            SortingGroup = sortingGroup,
            Collider = picture.Add<BoxCollider>(),
            SpriteLookAtRight = looksRight,
        };
        picture.Add<StageObjectMouseEventListener>();
        viewer.FitBoxCollider();
        return viewer;
    }

    public void SetVisible(bool show) => VisualRoot.Object.SetActive(show);

    /// <summary>Moves the body on its visual root.</summary>
    public void SetLocalPosition(Vector2 position) => Renderer.Transform.LocalPosition = position;

    public void SetLocalScale(Vector2 scale) => Renderer.Transform.LocalScale = scale;

    /// <summary>Hides the body only.</summary>
    public void SetActiveRendererGameObject(bool show) => Renderer.Object.SetActive(show);

    public void EnableRenderer(bool enable)
    {
        Renderer.Enabled = enable;
        if (RendererBack != null)
            RendererBack.Enabled = enable;
    }

    /// <summary>The pointer doesn't find the object at all while there is a reason for that.</summary>
    public void EnableCollider(bool isEnable, EUntouched reason = EUntouched.Always)
    {
        _unfound = isEnable ? _unfound & ~reason : _unfound | reason;
        Collider.Enabled = _unfound == 0;
    }

    /// <summary>The object doesn't hear of the pointer while there is a reason for that; it still covers what lies behind it.</summary>
    public void EnableMouseEvent(bool enable, EUntouched reason = EUntouched.Always)
    {
        _deaf = enable ? _deaf & ~reason : _deaf | reason;
        if (Collider.Get<StageObjectMouseEventListener>() is { } listener)
            listener.Enabled = _deaf == 0;
    }

    /// <summary>Shows the picture "category/label"; an unknown one answers false and changes nothing.</summary>
    public bool SetSprite(string category, string label)
    {
        if (!Assets.TryGetSprite($"{category}/{label}", out var sprite))
            return false;
        Renderer.Sprite = sprite;
        return true;
    }

    /// <summary>The places that the picture's anchors of a kind mark: "seat" finds seat-0, seat-1 and so on, in this order.</summary>
    public Transform[] FindAnchors(string kind) =>
    [
        .. Renderer.Object.Children
            .Where(part => part.Name.StartsWith(kind, StringComparison.Ordinal))
            .OrderBy(static part => part.Name, StringComparer.Ordinal)
            .Select(static part => part.Transform),
    ];

    /// <summary>Closes the hit box around what can be seen of the picture.</summary>
    public void FitBoxCollider()
    {
        if (Renderer.Sprite != null)
            Collider.Fit(Renderer.Sprite);
    }

    public void SetDirection(bool isRight)
    {
        Renderer.FlipX = isRight != SpriteLookAtRight;
        OnChangedViewDirection?.Invoke(Renderer.FlipX);
    }

    public void LookAt(StageObjectBase? other)
    {
        if (other is { IsValid: true })
            LookAt(other.Transform);
    }

    public void LookAt(Transform other) => LookAt(other.Position);

    /// <summary>Something straight above or below makes it look to the left.</summary>
    public void LookAt(Vector2 targetWorldPosition) => SetDirection(targetWorldPosition.X > Owner.Position.X);

    public void LookAtForLocalPosition(Vector2 targetLocalPosition) => SetDirection(targetLocalPosition.X > Owner.LocalPosition.X);

    /// <summary>Puts the object on a drawing layer of <see cref="StageObjectSortingGroup"/>; its order there stays.</summary>
    public void SetSortingGroupOnly(string layerName) => SortingGroup.SortingLayer = layerName;

    /// <summary>The same: orders come from templates and saves.</summary>
    public void SetSortingGroup(string layerName, int layerOrder) => SetSortingGroupOnly(layerName);

    /// <summary>Changes nothing: how near an object stands decides what lies in front.</summary>
    public void SetSortingGroupFrontLayer() { }

    /// <inheritdoc cref="SetSortingGroupFrontLayer"/>
    public void SetSortingGroupLayerOrderOnly(int layerOrder) { }

    public void SetCustonSortingOrder(int order) => SortingGroup.SortingOrder = order;

    public void GetDataForRestore(StageObjectRestoreDataBase data)
    {
        data.Renderer_localScale = Renderer.Transform.LocalScale;
        data.Renderer_FlipX = Renderer.FlipX;
        data.CustomSortingOrder = SortingGroup.SortingOrder;
    }

    /// <summary>An order of 0 leaves the template's.</summary>
    public void Restore(StageObjectRestoreDataBase data)
    {
        Renderer.FlipX = data.Renderer_FlipX;
        SetLocalScale(data.Renderer_localScale);
        if (data.CustomSortingOrder != 0)
            SortingGroup.SortingOrder = data.CustomSortingOrder;
    }

    static SpriteRenderer BuildBack(SpriteRenderer body)
    {
        var behind = new SceneObject("SpriteBack", body.Object);
        behind.SetActive(false);
        var back = behind.Add(new SpriteRenderer { SortingOrder = -1 });
        behind.Add(new SpriteRendererFollower { ParentRenderer = body, ChildRenderer = back });
        return back;
    }
}
