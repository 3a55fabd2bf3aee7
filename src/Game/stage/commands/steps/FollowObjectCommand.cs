namespace SlimeFarm;

/// <summary>Runs after a slime until that one stays somewhere.</summary>
public sealed class FollowObjectCommand(StageObjectBase target) : WalkCommand, IValidatableCommand
{
    const float LookAgain = 2;

    /// <summary>Who has caught up lets the other one get so far ahead.</summary>
    const float Lead = 0.4f;

    float _untilLook;

    protected override float Effort => 0.3f;

    protected override bool BeginsWithFirstHop => false;

    public StageObjectBase Target => target;

    public bool IsValid() => Target.IsValid;

    public override CommandData? GetSaveData() => null;

    protected override void SetOut()
    {
        _untilLook = LookAgain;
        GoTo(Target.GetWorldPosition());
    }

    protected override void WalkOn(float deltaTime)
    {
        if (Target is not StageActor_Slime slime)
        {
            Cancel();
            return;
        }
        var isRunning = Actor.HasNaviPath();
        if (isRunning)
            Tire(deltaTime);
        _untilLook -= deltaTime;
        var hasStopped = !slime.NavAgent.IsMoving && (slime.CommandRunner.IsQueueEmpty || !isRunning);
        if (slime.Context.IsInBungalow || hasStopped)
            Stop(EStageCommandState.Success);
        else if (isRunning ? _untilLook < 0 : Vector2.Distance(slime.GetWorldPosition(), Actor.GetWorldPosition()) > Lead)
            SetOut();
    }

    /// <summary>As long as the other one walks on, so does it.</summary>
    protected override void OnArrived()
    {
        if (Target is StageActorBase { NavAgent.IsMoving: true })
            Actor.FSMBehavior.ChangeTo(EBehaviorType.Idle);
        else
            base.OnArrived();
    }
}
