namespace SlimeFarm;

/// <summary>Climbs onto a roof for a long nap and hops down again.</summary>
public sealed class SleepAtRoofCommand : VisitCommand
{
    /// <summary>A roof right beside it is not worth the trip.</summary>
    const float NearestRoof = 2;

    StagePropBuilding_Roof? _roof;
    Transform? _place;

    public override CommandData? GetSaveData() => null;

    protected override void Begin() => Steps.Enqueue(new FindObjectCommand<StagePropBuilding>(
        new SearchOption<StagePropBuilding> { CustomFilter = HasRoom }, (nearest, _) => Visit(nearest)));

    protected override void EnqueueVisit(StagePropBuilding building)
    {
        _roof = building.Get<StagePropBuilding_Roof>();
        EnqueueApproach(building);
        Steps.Enqueue(new CallbackCommand(Climb));
    }

    protected override void OnEnd(bool hasSucceeded)
    {
        base.OnEnd(hasSucceeded);
        if (_place == null)
            return;
        _roof!.ReleaseRoof(_place);
        Actor.Viewer.VisualRoot.LocalScale = Vector2.One;
        if (!hasSucceeded)
            Actor.HopToGround();
    }

    bool HasRoom(StagePropBuilding building) =>
        building.IsInstalled
        && building.Get<StagePropBuilding_Roof>()?.HasUnusedRoof == true
        && Actor.GetSideDistance(building.GetLocalPosition()) >= NearestRoof;

    void Climb()
    {
        _place = _roof!.GetRandomUnusedRoof();
        if (_place == null)
        {
            Cancel();
            return;
        }
        Actor.Perch = _roof.Get<StagePropBuilding>();
        Steps.Enqueue(new IntervalCommand(JumpTo(Actor.RootTransform.ToLocal(_place.Position))));
        Steps.Enqueue(new SleepCommandForDuration(Rng.Shared.Range(45, 61)));
        Steps.Enqueue(new MoveToGroundFromRoofTop());
        Steps.Enqueue(new IntervalCommand(2));
    }

    /// <summary>Crouches, leaps and lands softly; answers how long that takes. The higher the roof, the more of everything.</summary>
    float JumpTo(Vector2 place)
    {
        var effort = Math.Clamp((Vector2.Distance(place, Actor.GetLocalPosition()) - 0.2f) / 0.8f, 0, 1);
        var (seconds, height) = (0.5f + 0.7f * effort, 0.2f + 0.2f * effort);
        var crouch = Math.Clamp(0.22f * seconds, 0.08f, 0.2f);
        var (transform, body) = (Actor.Transform, Actor.Viewer.VisualRoot);
        Actor.Animator.Play(AnimNamesHash.Move);
        Actor.Viewer.LookAtForLocalPosition(place);
        Tween.Kill(transform);
        var jump = Sequence.For(transform)
            .Append(Tween.Scale(body, new Vector2(1.05f, 0.9f), crouch))
            .Append(Tween.Scale(body, new Vector2(0.92f, 1.1f), 0.06f))
            .Append(Tween.Jump(transform, place, height, seconds).Ease(Ease.InOutQuad))
            .Append(Tween.Scale(body, new Vector2(1.08f, 0.88f), Math.Clamp(0.14f * seconds, 0.06f, 0.14f)))
            .Append(Tween.Scale(body, 1, Math.Clamp(0.1f * seconds, 0.05f, 0.12f)));
        return (float)jump.Length;
    }
}
