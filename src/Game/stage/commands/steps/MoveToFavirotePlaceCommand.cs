namespace SlimeFarm;

/// <summary>A slime strolls to the lawn before one of its favourite buildings.</summary>
public sealed class MoveToFavirotePlaceCommand : WalkCommand
{
    const float Beside = 0.25f;

    protected override float Effort => 0.5f;

    public override CommandData? GetSaveData() => null;

    protected override void SetOut()
    {
        if (Actor.FindFavoriteBuilding() is { } building)
            GoTo(Actor.ConvertLocalToWorld(Actor.FindRoomOnLawn(building.GetLocalPosition(), Beside)));
        else
            Cancel();
    }
}
