namespace SlimeFarm;

/// <summary>Jumps into a fountain's pool, dozes there and jumps out again to where it stood.</summary>
public sealed class UseFountainPoolCommand(StagePropBuilding_Fountain fountain) : CompositeCommand
{
    const float JumpSeconds = 0.5f, JumpHeight = 0.3f;

    /// <summary>Half under water.</summary>
    static readonly Vector2 Bathing = new(0.7f, 0.5f);

    Transform? _seat;
    bool _isInWater;

    protected override void Begin()
    {
        var (isFree, seat) = fountain.TryReserveAndGetRandomPoolLocalPos(out var place);
        if (!isFree)
        {
            Cancel();
            return;
        }
        _seat = seat;
        var shore = Actor.GetLocalPosition();
        Steps.Enqueue(new CallbackCommand(() => JumpIn(seat!, place)));
        Steps.Enqueue(new IntervalCommand(JumpSeconds));
        Steps.Enqueue(new BatheCommand(Rng.Shared.Range(20, 40)));
        Steps.Enqueue(new CallbackCommand(() => JumpOut(shore)));
        Steps.Enqueue(new IntervalCommand(JumpSeconds));
    }

    /// <summary>A pat that has not called it out of the water leaves it as large as on land.</summary>
    protected override void Watch()
    {
        if (!_isInWater)
            return;
        Actor.Viewer.VisualRoot.LocalScale = Bathing;
        Actor.Animator.Play(AnimNamesHash.Bathe);
    }

    protected override void OnEnd(bool hasSucceeded)
    {
        if (_seat == null)
            return;
        LeaveSeat();
        Tween.Kill(Actor.Viewer.VisualRoot);
        Actor.Viewer.VisualRoot.LocalScale = Vector2.One;
        Actor.HopToGround();
    }

    void JumpIn(Transform seat, Vector2 place)
    {
        Actor.Perch = fountain.Get<StagePropBuilding>();
        Actor.Viewer.SetSortingGroupOnly(StageObjectSortingGroup.Prop_Building_Front);
        Tween.Scale(Actor.Viewer.VisualRoot, Bathing, JumpSeconds).Ease(Ease.InBack);
        Jump(place).OnComplete(() => _isInWater = fountain.Seat(seat, Actor)); // which refuses when the seat was given back meanwhile
    }

    void JumpOut(Vector2 shore)
    {
        LeaveSeat();
        Tween.Scale(Actor.Viewer.VisualRoot, 1, JumpSeconds).Ease(Ease.OutBounce);
        Jump(shore).OnEnd(() => Actor.Perch = null);
    }

    Tween Jump(Vector2 place)
    {
        Actor.Viewer.LookAtForLocalPosition(place);
        return Tween.Jump(Actor.Transform, place, JumpHeight, JumpSeconds);
    }

    void LeaveSeat()
    {
        Actor.Viewer.SetSortingGroupOnly(StageObjectSortingGroup.Actor);
        fountain.Unseat(_seat!, Actor);
        (_seat, _isInWater) = (null, false);
    }
}
