namespace SlimeFarm;

/// <summary>Makes everything that comes onto the farm. The objects of the returned roots are there from the next frame on.</summary>
public sealed class GameStagePresenter_Creator(GameStagePresenter parent)
{
    /// <param name="data">What to make.</param>
    /// <param name="createCount">How many, all at the same place.</param>
    /// <param name="localPosition">On the farm.</param>
    /// <param name="localScale">None is full size.</param>
    /// <param name="clampPositionInMap">Keeps them where they can be seen.</param>
    /// <param name="customUserData">Something that the object reads while it is set up.</param>
    public List<StageObjectRoot> Create(
        StagePropData data, int createCount, Vector2 localPosition, Vector2? localScale = null, bool clampPositionInMap = true,
        object? customUserData = null) => throw new NotImplementedException();

    /// <summary>A scale of 0 is full size.</summary>
    public List<StageObjectRoot> Create(StageActorData data, int createCount, Vector2 localPosition, Vector2 localScale = default) =>
        throw new NotImplementedException();

    /// <summary>Brings an actor back; none when its object can't be made.</summary>
    public Task<StageObjectBase?> CreateByRestoreData(StageActorData data, StageActorRestoreData restoreData, Vector2 initialScale = default) =>
        throw new NotImplementedException();

    public Task<StageObjectBase?> CreateByRestoreData(StagePropData data, StagePropRestoreData restoreData) =>
        throw new NotImplementedException();
}
