namespace SlimeFarm;

/// <summary>Shows at the pointer where a building would stand, or marks the place where a lesson wants it.</summary>
public sealed class StagePropBuilding_Preview : PlacementPreview
{
    public StagePropBuilding BuildingProp => field ??= Get<StagePropBuilding>()!;

    /// <summary>The kind that is shown.</summary>
    public EBuildingType PreviewBuildingType { get; private set; }

    /// <summary>For templates. Nobody can touch a preview.</summary>
    public static void Build(SceneObject thing, StageObjectSpriteViewer viewer)
    {
        viewer.SetSortingGroupOnly(StageObjectSortingGroup.PreviewStageObject);
        viewer.EnableCollider(false);
        thing.Add(new StagePropBuilding_Preview { Viewer = viewer, Box = BuildBox(thing) });
    }

    public override void ShakeBox()
    {
        base.ShakeBox();
        Shake(Viewer.Renderer.Transform, 0.025f, vibrato: 30);
    }

    /// <summary>Takes on the looks of the first level of a kind.</summary>
    public void SetPreviewBuilding(EBuildingType buildingType) => SetPreviewBuilding(StageObjectComponent.GetBuildingData(buildingType));

    /// <summary>Takes on the looks of a building.</summary>
    public void SetPreviewBuilding(BuildingData? buildingData)
    {
        if (buildingData == null)
        {
            Log.Error("Received null building data");
            return;
        }
        PreviewBuildingType = buildingData.eBuildingType;
        Show(buildingData.Prefab?.Model.Get<StagePropBuilding>()?.Viewer.Renderer.Sprite, buildingData);
    }
}
