namespace SlimeFarm;

/// <summary>Knows where slimes go in and come out.</summary>
public sealed class StagePropBuilding_SlimeBungalow : StageObjectComponent
{
    public Transform Door => field ??= BuildingProp.Viewer.FindAnchors("door").FirstOrDefault() ?? Transform;

    /// <summary>For templates.</summary>
    public static void Build(SceneObject thing, StageObjectSpriteViewer viewer) => thing.Add<StagePropBuilding_SlimeBungalow>();
}
