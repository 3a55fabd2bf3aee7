namespace SlimeFarm;

/// <summary>Something on the farm that only looks nice.</summary>
public sealed class StagePropDecoration : StagePropBase
{
    public override void Setup(StageObjectRoot root)
    {
        base.Setup(root);
        Viewer.SetSortingGroupOnly(StageObjectSortingGroup.Actor);
        Viewer.SetCustonSortingOrder(StageObjectSortingGroup.DecorationOrder);
        Viewer.EnableCollider(false, EUntouched.NotArranging); // in play it is in nobody's way
    }

    protected override Perspective CreatePerspective() => new() { Owner = this, LeastScale = 1 };
}
