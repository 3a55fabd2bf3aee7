namespace SlimeFarm;

/// <summary>Shows whether a campfire burns.</summary>
public sealed class StagePropBuilding_Campfire : StagePropBuilding_Buff<Data_BuildingCampfire>
{
    const string Burning = "Campfire", Out = "Campfire_Off";

    /// <summary>The night, which turns up the lamps, does not reach the fire; and its flicker takes some light away.</summary>
    const float Blaze = 2;

    public required UIWorldNote TextDesc { get; init; }

    /// <summary>A wisp over cold logs.</summary>
    public required ParticleEmitter Smoke { get; init; }

    /// <summary>For templates.</summary>
    public static void Build(SceneObject thing, StageObjectSpriteViewer viewer)
    {
        var place = new SceneObject("Wisp", viewer.Renderer.Object);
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

    public void EnableLight(bool enable) => EnableLights(enable);

    protected override void Hover(bool isHovered)
    {
        TextDesc.Text = GameLocalization.GetProp_Building("CampfireDesc");
        TextDesc.Show(isHovered);
    }

    protected override void OnBound(Data_BuildingCampfire data) => OnBuffed(data);

    protected override void OnBuffed(Data_BuildingCampfire data)
    {
        BuildingProp.Viewer.SetSprite("Building", data.IsBurning ? Burning : Out);
        foreach (var flame in BuildingProp.Viewer.FindAnchors("flame"))
            flame.Object.SetActive(data.IsBurning);
        if (data.IsBurning)
            Smoke.Stop();
        else
            Smoke.Play();
        Object.GetInChildren<BuildingLight>()?.SetIntensity(Blaze);
        EnableLight(data.IsBurning);
    }
}
