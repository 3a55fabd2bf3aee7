namespace SlimeFarm;

/// <summary>A tree on the farm: it only stands there, among those who live on it.</summary>
public sealed class StagePropTree : StagePropBase
{
    public override void Setup(StageObjectRoot root)
    {
        base.Setup(root);
        Viewer.SetSortingGroupOnly(StageObjectSortingGroup.Actor);
    }
}
