namespace SlimeFarm;

/// <summary>Something on the farm that only looks nice.</summary>
public sealed class StagePropDecoration : StagePropBase
{
    StagePropRestoreData? _beforeMove;

    public override void Setup(StageObjectRoot root)
    {
        base.Setup(root);
        Viewer.SetSortingGroupOnly(StageObjectSortingGroup.Actor);
        Viewer.SetCustonSortingOrder(StageObjectSortingGroup.DecorationOrder);
        Viewer.EnableCollider(false, EUntouched.NotArranging); // in play it is in nobody's way
    }

    /// <summary>The player moves it. Until it is put down, it is saved as it stood before.</summary>
    public void PickUp()
    {
        var before = new StagePropRestoreData();
        GetDataForRestore(before);
        _beforeMove = before;
    }

    public void PutDown() => _beforeMove = null;

    /// <summary>Takes back its place, its side, its size and its order.</summary>
    public void PutBack()
    {
        if (_beforeMove is not { } before)
            return;
        SetLocalPosition(before.LocalPosition);
        Viewer.Restore(before);
        _beforeMove = null;
    }

    public override void GetDataForRestore(StageObjectRestoreDataBase? data)
    {
        base.GetDataForRestore(data);
        if (data == null || _beforeMove is not { } before)
            return;
        data.LocalPosition = before.LocalPosition;
        data.Renderer_FlipX = before.Renderer_FlipX;
        data.Renderer_localScale = before.Renderer_localScale;
        data.CustomSortingOrder = before.CustomSortingOrder;
    }

    protected override Perspective CreatePerspective() => new() { Owner = this, LeastScale = 1 };
}
