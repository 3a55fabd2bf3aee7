/*
 * Aims just short of the target and sets out again every LookAgain seconds, so that a moving
 * target is followed.
 */
namespace SlimeFarm;

/// <summary>Walks up to an actor until the two bodies touch, wherever that one goes.</summary>
public sealed class MoveToClosestActorCommand(StageActorBase target) : WalkCommand, IValidatableCommand
{
    const float LookAgain = 1;

    float _untilLook;

    protected override float Effort => 0;

    public bool IsValid() => target.IsValid;

    protected override void SetOut()
    {
        _untilLook = LookAgain;
        var (from, to) = (Actor.GetWorldPosition(), target.GetWorldPosition());
        // Half of both widths less the stopping distance: 0.6 and 0.4 with a stop of 0.1 give 0.4.
        var gap = (Actor.Viewer.BodyWidth + target.Viewer.BodyWidth) / 2 - Actor.NavAgent.StoppingDistance;
        // At equal positions there is no direction to normalise.
        GoTo(from == to ? to : to - Vector2.Normalize(to - from) * gap);
    }

    protected override void WalkOn(float deltaTime)
    {
        base.WalkOn(deltaTime);
        _untilLook -= deltaTime;
        // The base walk may have ended in this very step.
        if (_untilLook <= 0 && State == EStageCommandState.Running)
            SetOut();
    }
}
