namespace SlimeFarm;

/// <summary>Knows where slimes go in and come out, and tells when somebody has gone to bed.</summary>
public sealed class StagePropBuilding_SlimeBungalow : StageObjectComponent
{
    public required UIWorldFeelIcon FeelIcon { get; init; }

    public Transform Door => field ??= BuildingProp.Viewer.FindAnchors("door").FirstOrDefault() ?? Transform;

    /// <summary>For templates.</summary>
    public static void Build(SceneObject thing, StageObjectSpriteViewer viewer) =>
        thing.Add(new StagePropBuilding_SlimeBungalow { FeelIcon = UIWorldFeelIcon.Build(thing) });
}
