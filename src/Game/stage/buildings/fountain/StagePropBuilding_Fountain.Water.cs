namespace SlimeFarm;

/// <summary>What moves in a fountain.</summary>
public sealed partial class StagePropBuilding_Fountain
{
    const float CalmJet = 9, LivelyJet = 90;

    static readonly Color WaterBlue = Color.Hex("#c8f2ff");

    /// <summary>Drops that leap from its tip.</summary>
    public required ParticleEmitter Jet { get; init; }

    /// <summary>Around the bathers.</summary>
    public required ParticleEmitter Bubbles { get; init; }

    /// <summary>All that always moves.</summary>
    public required ParticleEmitter[] Water { get; init; }

    /// <summary>For templates.</summary>
    public static void Build(SceneObject thing, StageObjectSpriteViewer viewer)
    {
        var front = new SceneObject("Front", viewer.Renderer.Object);
        var rim = front.Add(
            new SortingGroup { SortingLayer = StageObjectSortingGroup.Prop_Building_Front, SortingOrder = 1, SortsAlone = true });
        thing.Get<StagePropBuilding>()!.OnReady += () => thing.Get<Perspective>()!.Part = rim;
        Tufts.Plant(front.Add(new SpriteRenderer { Sprite = Assets.Sprite("Building/Fountain_Front") }));
        var jet = Place("jet", new ParticleEmitter
        {
            Sprite = EffectParts.Picture("Drop"), Tint = WaterBlue, Rate = CalmJet, Loops = true, Life = (0.7f, 0.9f), Angle = (62, 118),
            Speed = (0.55f, 0.8f), Pull = new Vector2(0, -2.2f), Size = (0.22f, 0.4f), Growth = (1, 0.7f),
        });
        thing.Add(new StagePropBuilding_Fountain
        {
            Text_NextBuffDesc = UIWorldNote.Build(thing, height: 0.95f),
            Jet = jet,
            Bubbles = Add(front, new Vector2(0, 0.14f), new ParticleEmitter
            {
                Sprite = EffectParts.Picture("Bubble"), Rate = 4, Loops = true, Area = new Vector2(0.85f, 0.02f), Life = (0.9f, 1.6f),
                Angle = (75, 105), Speed = (0.12f, 0.25f), Size = (0.2f, 0.45f), Growth = (0.5f, 1),
            }),
            Water = [jet, Fall("stream-0"), Fall("stream-1"), Spray("foam-0"), Spray("foam-1")],
        });

        ParticleEmitter Fall(string anchor) => Place(anchor, new ParticleEmitter
        {
            Sprite = EffectParts.Picture("Drop"), Rate = 9, Loops = true, Area = new Vector2(0.05f, 0.02f), Life = 0.36f, Angle = 270,
            Speed = (0.35f, 0.45f), Pull = new Vector2(0, -0.9f), Size = (0.25f, 0.4f),
        });

        ParticleEmitter Spray(string anchor) => Place(anchor, new ParticleEmitter
        {
            Sprite = EffectParts.Picture("Drop"), Tint = WaterBlue, Rate = 7, Loops = true, Area = new Vector2(0.1f, 0),
            Life = (0.25f, 0.4f), Angle = (40, 140), Speed = (0.3f, 0.5f), Pull = new Vector2(0, -2), Size = (0.15f, 0.3f),
        });

        ParticleEmitter Place(string anchor, ParticleEmitter water) =>
            Add(viewer.Renderer.Object, viewer.Renderer.Sprite?.AnchorAt(anchor) ?? Vector2.Zero, water);
    }

    static ParticleEmitter Add(SceneObject parent, Vector2 at, ParticleEmitter water)
    {
        var place = new SceneObject("Water", parent);
        place.Transform.LocalPosition = at;
        return place.Add(water);
    }
}
