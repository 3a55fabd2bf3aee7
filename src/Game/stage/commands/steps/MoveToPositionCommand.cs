namespace SlimeFarm;

/// <summary>Walks to a place on the farm, when asked exactly onto the point.</summary>
public sealed class MoveToPositionCommand : WalkCommand
{
    const float ExactStop = 0.02f;

    readonly Vector2 _localPosition;
    readonly bool _useExactlyPosition;

    public MoveToPositionCommand(Vector2 localPosition, bool useExactlyPosition = false) =>
        (_localPosition, _useExactlyPosition) = (localPosition, useExactlyPosition);

    /// <summary>From a save: the place is forgotten, and with it whatever was to follow there.</summary>
    public MoveToPositionCommand() => State = EStageCommandState.Failed;

    protected override void SetOut() => GoTo(Actor.ConvertLocalToWorld(_localPosition));

    protected override void OnStarted()
    {
        base.OnStarted();
        if (!_useExactlyPosition)
            return;
        var slowing = Math.Clamp(Actor.NavAgent.GetCustomSpeed() * 0.1f, ExactStop, 0.2f);
        Actor.NavAgent.SetAgentDistance(ExactStop, slowing, isOriginal: false);
    }

    protected override void OnEnd()
    {
        if (_useExactlyPosition)
            Actor.NavAgent.ResetAgentDistance();
    }
}
