namespace SlimeFarm;

/// <summary>Shows whether a campfire burns.</summary>
public sealed class StagePropBuilding_Campfire : StageObjectComponent
{
    const string Burning = "Campfire", Out = "Campfire_Off";

    Data_BuildingCampfireController? _controller;

    public required UIWorldNote TextDesc { get; init; }

    /// <summary>A wisp over cold logs.</summary>
    public required SceneObject Smoke { get; init; }

    /// <summary>None until the fireplace stands.</summary>
    public Data_BuildingCampfire? InstanceData { get; private set; }

    /// <summary>For templates.</summary>
    public static void Build(SceneObject thing, StageObjectSpriteViewer viewer)
    {
        var smoke = new SceneObject("Smoke", viewer.Renderer.Object);
        smoke.Transform.LocalPosition = Assets.Sprite("Building/" + Out)?.AnchorAt("smoke-0") ?? Vector2.Zero;
        smoke.Add(new SpriteRenderer { Sprite = EffectParts.Picture("Smoke") });
        smoke.Add(new SpriteAnimator { Clips = Animations.Get("smoke") });
        thing.Add(new StagePropBuilding_Campfire { TextDesc = UIWorldNote.Build(thing, height: 0.6f), Smoke = smoke });
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        OnStanding(Init);
        OnHover(isHovered =>
        {
            TextDesc.Text = GameLocalization.GetProp_Building("CampfireDesc");
            TextDesc.Show(isHovered);
        });
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Forget();
    }

    void Init()
    {
        Forget();
        _controller = Contents?.CampfireController;
        InstanceData = _controller?.GetOrAddInstanceData(BuildingProp.InstanceID);
        if (_controller == null || InstanceData == null)
            return;
        _controller.OnBuffed += OnBuffed;
        OnBuffed(InstanceData);
    }

    void Forget()
    {
        if (_controller != null)
            _controller.OnBuffed -= OnBuffed;
    }

    void OnBuffed(Data_BuildingCampfire fire)
    {
        if (fire != InstanceData)
            return;
        BuildingProp.Viewer.SetSprite("Building", fire.IsBurning ? Burning : Out);
        foreach (var flame in BuildingProp.Viewer.FindAnchors("flame"))
            flame.Object.SetActive(fire.IsBurning);
        Smoke.SetActive(!fire.IsBurning);
        EnableLights(fire.IsBurning);
    }
}
