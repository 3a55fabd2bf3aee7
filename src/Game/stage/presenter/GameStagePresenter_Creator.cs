namespace SlimeFarm;

/// <summary>Makes everything that comes onto the farm. The objects of the returned roots are there from the next frame on.</summary>
public sealed class GameStagePresenter_Creator(GameStagePresenter parent)
{
    Transform Container => parent.View.GOObjectContainer.Transform;

    NavMap NavMap => parent.NavManager.NavMap;

    /// <param name="data">What to make.</param>
    /// <param name="createCount">How many, all at the same place.</param>
    /// <param name="localPosition">On the farm.</param>
    /// <param name="localScale">None is full size.</param>
    /// <param name="clampPositionInMap">Keeps them where they can be seen.</param>
    /// <param name="customUserData">Something that the object reads while it is set up.</param>
    public List<StageObjectRoot> Create(
        StagePropData data, int createCount, Vector2 localPosition, Vector2? localScale = null, bool clampPositionInMap = true,
        object? customUserData = null)
    {
        var isChecked = data is BuildingData or DecorationData; // they stand where the rules have allowed them to
        var place = clampPositionInMap && !isChecked ? parent.View.ClampPositionInBackground(localPosition) : localPosition;
        var made = new List<StageObjectRoot>(createCount);
        for (var i = 0; i < createCount; i++)
        {
            var root = parent.Data.Props.Create(data, Container, NavMap, place, localScale)!;
            root.CustomUserData = customUserData;
            made.Add(root);
        }
        return made;
    }

    /// <summary>A scale of 0 is full size.</summary>
    public List<StageObjectRoot> Create(StageActorData data, int createCount, Vector2 localPosition, Vector2 localScale = default)
    {
        var made = new List<StageObjectRoot>(createCount);
        for (var i = 0; i < createCount; i++)
            made.Add(parent.Data.Actors.Create(data, Container, NavMap, localPosition, localScale)!);
        return made;
    }

    /// <summary>Brings an actor back; none when it can't be made, and then the save keeps it. Throws when memory runs out.</summary>
    public Task<StageObjectBase?> CreateByRestoreData(
        StageActorData data, StageActorRestoreData restoreData, Vector2 initialScale = default) =>
        Restore(Create(data, 1, restoreData.LocalPosition, initialScale)[0], restoreData);

    public Task<StageObjectBase?> CreateByRestoreData(StagePropData data, StagePropRestoreData restoreData) =>
        Restore(Create(data, 1, restoreData.LocalPosition, clampPositionInMap: false)[0], restoreData);

    async Task<StageObjectBase?> Restore(StageObjectRoot root, StageObjectRestoreDataBase restoreData)
    {
        root.Restore(restoreData);
        await root.WaitForObject(parent.Owner.StageCancellationToken);
        if (!root.IsCreationFailed)
            return root.ObjectBase;
        root.Despawn();
        parent.Data.KeepUnknown(restoreData);
        if (root.Shortage is { } shortage)
            throw shortage;
        return null;
    }
}
