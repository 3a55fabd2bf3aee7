namespace SlimeFarm;

/// <summary>The lights and sparks of a merge machine.</summary>
public sealed partial class StagePropBuilding_SlimeMerge
{
    /// <summary>Where the slimes become one.</summary>
    static readonly Vector2 Middle = new(0, 0.36f);

    static readonly Color Rose = Color.Hex("#ffc4da");
    static readonly Color Gold = Color.Hex("#ffe07a");

    public required UIWorldFeelIcon FeelIcon { get; init; }

    public required SceneObject Orb { get; init; }

    public required ParticleEmitter ParticleOrbBreak { get; init; }

    public required ParticleEmitter ParticleInMergeProgress { get; init; }

    public required ParticleEmitter ParticleMergeCompleted { get; init; }

    public required ParticleEmitter ParticleMergeReady { get; init; }

    /// <summary>For templates.</summary>
    public static void Build(SceneObject thing, StageObjectSpriteViewer viewer) => thing.Add(new StagePropBuilding_SlimeMerge
    {
        FeelIcon = UIWorldFeelIcon.Build(thing, lift: 0.4f),
        Orb = BuildOrb(thing),
        ParticleOrbBreak = Place(thing, EffectParts.Stars(count: 16, Gold), Middle),
        ParticleInMergeProgress = Place(thing, new ParticleEmitter
        {
            Sprite = EffectParts.Picture("Bubble"), Tint = Rose, Rate = 12, Loops = true, Area = new Vector2(0.5f, 0.1f),
            Life = (0.7f, 1.1f), Angle = (75, 105), Speed = (0.3f, 0.6f), Size = (0.2f, 0.5f), Growth = (0.5f, 1),
        }, new Vector2(0, 0.2f)),
        ParticleMergeCompleted = Place(thing, new ParticleEmitter
        {
            Sprite = EffectParts.Picture("Spark"), Tint = Gold, Rate = 5, Loops = true, Area = new Vector2(0.6f, 0.5f),
            Life = (0.6f, 1), Angle = 90, Speed = (0.05f, 0.15f), Spin = (-60, 60), Size = (0.4f, 0.8f), Growth = (0.2f, 1),
        }, Middle),
        ParticleMergeReady = Place(thing, new ParticleEmitter
        {
            Sprite = EffectParts.Picture("Spark"), Rate = 6, Loops = true, Area = new Vector2(0.8f, 0.05f),
            Life = (0.5f, 0.9f), Angle = 90, Speed = (0.2f, 0.4f), Size = (0.3f, 0.6f), Growth = (1, 0.3f),
        }, new Vector2(0, 0.12f)),
    });

    /// <summary>A ball of light, before the slimes.</summary>
    static SceneObject BuildOrb(SceneObject thing)
    {
        var orb = new SceneObject("Orb", thing);
        orb.Transform.LocalPosition = Middle;
        orb.Add(new SortingGroup { SortingLayer = StageObjectSortingGroup.ActorFront1, SortsAlone = true });
        for (var size = 2.4f; size > 1; size -= 0.18f)
        {
            var layer = new SceneObject("Light", orb);
            layer.Transform.LocalScale = new Vector2(size);
            layer.Add(
                new SpriteRenderer { Sprite = EffectParts.Picture("Flash"), Tint = Color.Lerp(Color.White, Rose, (size - 1) / 1.4f) });
        }
        orb.SetActive(false);
        return orb;
    }

    static ParticleEmitter Place(SceneObject thing, ParticleEmitter particles, Vector2 at)
    {
        var place = new SceneObject("Particles", thing);
        place.Transform.LocalPosition = at;
        place.Add(new SortingGroup { SortingLayer = StageObjectSortingGroup.ActorFront2, SortsAlone = true });
        return place.Add(particles);
    }
}
