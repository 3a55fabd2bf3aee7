using static SlimeFarm.FindObjectCommand;

namespace SlimeFarm;

/// <summary>
/// Walks to a house with room on its roof and jumps up. The house holds the actor, whose mind rests, until it leaves the roof.
/// </summary>
public sealed class MoveToNearstRoofTop : CompositeCommand
{
    /// <summary>A roof right beside it is not worth the trip.</summary>
    const float NearestRoof = 2;

    Transform? _place;

    /// <summary>None until one is found.</summary>
    public StagePropBuilding? Building { get; private set; }

    StagePropBuilding_Roof Roof => Building!.Get<StagePropBuilding_Roof>()!;

    public override CommandData? GetSaveData() => null;

    /// <summary>Gives back all that the climb has taken. A lock that somebody else has set since stays.</summary>
    public void LeaveRoof()
    {
        if (Building == null)
            return;
        Actor.ClearReserveSafe(Building);
        Actor.BehaviorAI.UnlockBehavior(nameof(MoveToNearstRoofTop));
        if (_place == null)
            return;
        if (Building.IsValid)
            Roof.ReleaseRoof(_place);
        Actor.Viewer.VisualRoot.LocalScale = Vector2.One;
    }

    protected override void Begin() => Steps.Enqueue(new FindObjectCommand<StagePropBuilding>(
        new SearchOption<StagePropBuilding> { CustomFilter = HasRoom }, (nearest, _) => GoThere(nearest)));

    bool HasRoom(StagePropBuilding building) =>
        building.IsInstalled
        && building.Get<StagePropBuilding_Roof>()?.HasUnusedRoof == true
        && Actor.GetSideDistance(building.GetLocalPosition()) >= NearestRoof;

    void GoThere(StagePropBuilding building)
    {
        if (!Actor.TryReserve(building))
        {
            Cancel();
            return;
        }
        Building = building;
        EnqueueApproach(building);
        Steps.Enqueue(new CallbackCommand(Climb));
    }

    void Climb()
    {
        _place = Roof.GetRandomUnusedRoof();
        if (_place == null)
        {
            Cancel();
            return;
        }
        Actor.BehaviorAI.LockBehavior(nameof(MoveToNearstRoofTop));
        Actor.Perch = Building;
        Steps.Enqueue(new IntervalCommand(JumpTo(Actor.RootTransform.ToLocal(_place.Position))));
    }

    /// <summary>Crouches, leaps and lands softly; answers how long that takes. The higher the roof, the more of everything.</summary>
    float JumpTo(Vector2 place)
    {
        var effort = Math.Clamp((Vector2.Distance(place, Actor.GetLocalPosition()) - 0.2f) / 0.8f, 0, 1);
        var (seconds, height) = (0.5f + 0.7f * effort, 0.2f + 0.2f * effort);
        var (crouch, dip) = (Math.Clamp(0.22f * seconds, 0.08f, 0.2f), Math.Clamp(0.05f + 0.08f * height, 0.03f, 0.12f));
        var (transform, body) = (Actor.Transform, Actor.Viewer.VisualRoot);
        Actor.Animator.Play(AnimNamesHash.Move);
        Actor.Viewer.LookAtForLocalPosition(place);
        Tween.Kill(transform);
        var jump = Sequence.For(transform)
            .Append(Tween.MoveYBy(transform, -dip, crouch))
            .Join(Tween.Scale(body, new Vector2(1.05f, 0.9f), crouch))
            .Append(Tween.Scale(body, new Vector2(0.92f, 1.1f), 0.06f))
            .Append(Tween.Jump(transform, place, height, seconds).Ease(Ease.InOutQuad))
            .Append(Tween.Scale(body, 1, 0.55f * seconds))
            .Append(Tween.Scale(body, new Vector2(1.08f, 0.88f), Math.Clamp(0.14f * seconds, 0.06f, 0.14f)))
            .Append(Tween.Scale(body, 1, Math.Clamp(0.1f * seconds, 0.05f, 0.12f)));
        return (float)jump.Length;
    }
}
