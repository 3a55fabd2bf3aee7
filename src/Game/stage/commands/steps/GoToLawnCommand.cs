namespace SlimeFarm;

/// <summary>Leaves the buildings and the lane for a free place on the lawn. Who is there already stays.</summary>
public sealed class GoToLawnCommand : WalkCommand
{
    const float Reach = 1;

    public override CommandData? GetSaveData() => null;

    protected override void SetOut()
    {
        var place = Actor.GetLocalPosition();
        GoTo(Actor.ConvertLocalToWorld(place.Y <= Yard.LawnStart ? place : Actor.FindRoomOnLawn(place, Reach)));
    }
}
