namespace SlimeFarm;

/// <summary>Shows at the pointer where a decoration would stand.</summary>
public sealed class StagePropDecoration_Preview : PlacementPreview, IUpdate
{
    public StagePropDecoration Prop => field ??= Get<StagePropDecoration>()!;

    /// <summary>Takes on the looks of a decoration.</summary>
    public void SetPreviewData(DecorationData? data)
    {
        if (data == null)
        {
            Log.Error("Received null building data");
            return;
        }
        Show(data.Prefab?.Model.Get<StagePropDecoration>()?.Viewer.Renderer.Sprite, data);
        Viewer.Stand.LocalScale = new Vector2(Math.Max(1, Yard.ScaleAt(Viewer.Stand.LocalPosition.Y)));
    }

    /// <summary>Space shows it behind the farm, and before it again. That changes nothing about what is bought.</summary>
    public void Update()
    {
        if (!Input.WentDown(Key.Space))
            return;
        var isBehind = Viewer.SortingGroup.SortingLayer == StageObjectSortingGroup.Prop_Decoration_Back;
        Viewer.SetSortingGroupOnly(isBehind ? StageObjectSortingGroup.PreviewStageObject : StageObjectSortingGroup.Prop_Decoration_Back);
    }
}
