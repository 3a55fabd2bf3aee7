namespace SlimeFarm;

/// <summary>Flowers that sway and lose a petal now and then. They call butterflies by day.</summary>
public sealed class StagePropBuilding_FloweryPath : StagePropBuilding_Ambient<Data_BuildingFloweryPath>
{
    const int FewVisitors = 2;
    const float ChanceOfAnother = 0.05f, ChanceOfSwarm = 0.02f;
    const float Sway = 0.2f, StrongSway = 0.6f, SwaySpeed = 1.5f;

    public required ParticleEmitter Petals { get; init; }

    /// <summary>For templates.</summary>
    public static void Build(SceneObject thing, StageObjectSpriteViewer viewer)
    {
        var place = new SceneObject("Petals", viewer.Renderer.Object);
        place.Transform.LocalPosition = new Vector2(0, 0.2f);
        thing.Add(new StagePropBuilding_FloweryPath
        {
            Text_NextBuffDesc = UIWorldNote.Build(thing, height: 0.45f),
            Petals = place.Add(new ParticleEmitter
            {
                Sprite = EffectParts.Picture("Petal"), Tint = Color.Hex("#ffc4da"), Rate = 0.4f, Loops = true,
                Area = new Vector2(0.8f, 0.05f), Life = (2, 3), Angle = (20, 100), Speed = (0.1f, 0.2f),
                Pull = new Vector2(0.04f, -0.09f), Spin = (-70, 70), Size = (0.3f, 0.5f),
            }),
        });
    }

    /// <summary>The butterflies of the whole farm.</summary>
    public StageActor_ButterflyOfFlowers[] GetHappy() => [.. BuildingProp.Actors.GetActorsOfType<StageActor_ButterflyOfFlowers>()];

    public void CreateButterfly()
    {
        var butterfly = Services.Get<MasterData>().ActorData.NpcDataList.Where(static npc => npc.name.Contains("Butterfly")).RandomElement()
            ?? throw new InvalidOperationException("no happy data");
        WorldMessageBroker.Publish(new StageObjectCreate(butterfly, 1, BuildingProp.GetPlaceInYard().OffsetX(-0.5f, 0.5f)));
    }

    public void DestroyButterflies()
    {
        foreach (var butterfly in GetHappy())
            butterfly.Despawn();
    }

    protected override void OnFirstFrame() => Petals.Play();

    protected override void SetLively(bool isLively)
    {
        var (from, to) = isLively ? (Sway, StrongSway) : (StrongSway, Sway);
        Tween.Value(BuildingProp.Viewer, from, to, 0.5f, static (viewer, amount) => viewer.UpdateShader_Wind(amount, SwaySpeed))
            .Ease(Ease.InOutSine);
    }

    protected override void OnBuffed(Data_BuildingFloweryPath data)
    {
        base.OnBuffed(data);
        if (Stage.Data.Player.Context.InGameTime.GetPhase() != EDayPhase.Normal)
            return;
        if (GetHappy().Length < FewVisitors || Rng.Shared.Chance(ChanceOfAnother))
            CreateButterfly();
        if (!Rng.Shared.Chance(ChanceOfSwarm))
            return;
        for (var left = Rng.Shared.Range(1, 5); left > 0; left--)
            CreateButterfly();
    }
}
