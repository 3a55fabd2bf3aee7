/*
 * Switches a campfire between its burning and its cold look: picture, flames, smoke and lights.
 * OnAwake hands Init to OnStanding; Init binds the controller's record for this building,
 * subscribes to its OnBuffed and paints the present state. Later calls of OnBuffed repaint it, and
 * Forget ends the subscription before a new binding and on destruction.
 */
namespace SlimeFarm;

/// <summary>Shows whether a campfire burns.</summary>
public sealed class StagePropBuilding_Campfire : StageObjectComponent
{
    const string Burning = "Campfire", Out = "Campfire_Off";

    /// <summary>
    /// Kept so that Forget leaves the very controller that Init subscribed to.
    /// </summary>
    Data_BuildingCampfireController? _controller;

    public required UIWorldNote TextDesc { get; init; }

    /// <summary>A wisp over cold logs.</summary>
    public required ParticleEmitter Smoke { get; init; }

    /// <summary>None until the fireplace stands.</summary>
    public Data_BuildingCampfire? InstanceData { get; private set; }

    /// <summary>For templates.</summary>
    public static void Build(SceneObject thing, StageObjectSpriteViewer viewer)
    {
        var place = new SceneObject("Wisp", viewer.Renderer.Object);
        // Without the cold picture or its anchor the wisp sits at the body's origin.
        place.Transform.LocalPosition = Assets.Sprite("Building/" + Out)?.AnchorAt("smoke-0") ?? Vector2.Zero;
        thing.Add(new StagePropBuilding_Campfire
        {
            TextDesc = UIWorldNote.Build(thing, height: 0.6f),
            Smoke = place.Add(new ParticleEmitter
            {
                Sprite = EffectParts.Picture("Smoke"), Rate = 0.8f, Loops = true,
                Life = 2.4f, Angle = (80, 100), Speed = 0.13f, Growth = (0.4f, 1),
            }),
        });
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
        // Subscribing announces nothing by itself, so the state the fire already has is painted
        // here.
        OnBuffed(InstanceData);
    }

    void Forget()
    {
        if (_controller != null)
            _controller.OnBuffed -= OnBuffed;
    }

    void OnBuffed(Data_BuildingCampfire fire)
    {
        // The controller's event can carry the record of another campfire; only this building's
        // own may change its look.
        if (fire != InstanceData)
            return;
        // An unknown picture leaves the old one standing, while flames, smoke and lights still
        // follow the state.
        BuildingProp.Viewer.SetSprite("Building", fire.IsBurning ? Burning : Out);
        foreach (var flame in BuildingProp.Viewer.FindAnchors("flame"))
            flame.Object.SetActive(fire.IsBurning);
        if (fire.IsBurning)
            Smoke.Stop();
        else
            Smoke.Play();
        EnableLights(fire.IsBurning);
    }
}
