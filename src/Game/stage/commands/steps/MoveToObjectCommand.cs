namespace SlimeFarm;

/// <summary>Walks to an object, wherever it stood at the start of the walk.</summary>
/// <param name="target">Where to.</param>
/// <param name="offsetX">Beside it.</param>
/// <param name="offsetY">Above it.</param>
/// <param name="useBuildingOffset">Stops anywhere before the nearer half of a building, so that visitors don't pile up.</param>
public sealed class MoveToObjectCommand(StageObjectBase target, float offsetX = 0, float offsetY = 0, bool useBuildingOffset = false)
    : WalkCommand, IValidatableCommand
{
    public StageObjectBase Target => target;

    public bool IsValid() => Target.IsValid;

    public override CommandData? GetSaveData() => null;

    protected override void SetOut() => GoTo(Target.GetWorldPosition() + new Vector2(offsetX + BuildingOffset(), offsetY));

    float BuildingOffset()
    {
        if (!useBuildingOffset || offsetX != 0 || Target is not StagePropBuilding)
            return 0;
        var side = Actor.GetWorldPosition().X < Target.GetWorldPosition().X ? -0.5f : 0.5f;
        return Rng.Shared.Value * side * Target.Viewer.BodyWidth;
    }
}
