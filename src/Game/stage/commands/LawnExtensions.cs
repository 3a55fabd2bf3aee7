namespace SlimeFarm;

/// <summary>
/// Who has nothing to do at a building goes onto the lawn, and keeps a little away from the others: all can be seen and touched.
/// </summary>
public static class LawnExtensions
{
    const int Tries = 4;
    const float FromTheSides = 0.3f;

    /// <summary>The roomiest of a few places on the lawn, around a place and at most so far from it where the lawn allows.</summary>
    public static Vector2 FindRoomOnLawn(this StageActorBase actor, Vector2 around, float reach)
    {
        var best = (Place: around, Room: -1f);
        for (var i = 0; i < Tries; i++)
        {
            var place = actor.PutOnLawn(around.OffsetX(-reach, reach).OffsetY(-reach, reach));
            var room = RoomAt(actor, actor.ConvertLocalToWorld(place));
            if (room > best.Room)
                best = (place, room);
        }
        return best.Place;
    }

    /// <summary>A place that lies behind or before the lawn gets any depth on it.</summary>
    public static Vector2 PutOnLawn(this StageActorBase actor, Vector2 place)
    {
        var ground = actor.GameStageDataContents.Context.StageGroundSize;
        var (side, end) = (Math.Max(0, ground / 2f - FromTheSides), Yard.Around(ground).LawnEnd);
        var isOnLawn = place.Y <= Yard.LawnStart && place.Y >= end;
        return new Vector2(Math.Clamp(place.X, -side, side), isOnLawn ? place.Y : Rng.Shared.Range(end, Yard.LawnStart));
    }

    /// <summary>Who is on his way counts where he is heading.</summary>
    static float RoomAt(StageActorBase actor, Vector2 worldPosition)
    {
        var room = float.MaxValue;
        foreach (var other in actor.Actors.Slimes)
        {
            var place = other.NavAgent.IsMoving ? other.NavAgent.NextPoint : other.GetWorldPosition();
            if (other != actor && !other.Context.IsInBungalow)
                room = Math.Min(room, Vector2.DistanceSquared(place, worldPosition));
        }
        return room;
    }
}
