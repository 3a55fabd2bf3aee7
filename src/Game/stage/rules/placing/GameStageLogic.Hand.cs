namespace SlimeFarm;

/// <summary>Where something is that the player carries by keys.</summary>
public sealed partial class GameStageLogic
{
    /// <summary>How far beside a gap keys may let go of a building, and how closely that and a first place are looked for.</summary>
    const float GapReach = 0.08f, GapStep = 0.01f, FirstStep = 0.05f;

    /// <summary>At the very edge a rounded number would lie beyond it.</summary>
    const float FromEdge = 0.001f;

    /// <summary>Keys carry nothing off our ground.</summary>
    public Vector2 KeepOnGround(object? thing, Vector2 localPosition)
    {
        var body = thing switch
        {
            BuildingData building => GetFootprint(building, default),
            SlimeData => SlimeBody,
            _ => default,
        };
        var end = HalfGround - FromEdge;
        return localPosition with { X = Math.Clamp(localPosition.X, -end - body.Min.X, end - body.Max.X) };
    }

    /// <summary>Keys are coarser than a pointer: a building that they have let go beside a gap slides into it.</summary>
    public Vector2 SlideIntoGap(object? thing, Vector2 localPosition) =>
        (thing is BuildingData building ? FindFreePlace(building, localPosition, GapReach, GapStep) : null) ?? localPosition;

    /// <summary>The player's hand is at the pointer. Who uses keys has left that anywhere, and begins at a place of ours.</summary>
    void BringHand(Vector2 localPosition)
    {
        if (Ui.UsesKeys)
            View.CarryHandTo(localPosition);
        else
            Managers.Cursor.Hand.FollowPointer();
    }

    void BringHand(BuildingData building, Vector2 near) =>
        BringHand(FindFreePlace(building, near, 2 * HalfGround, FirstStep) ?? near);
}
