namespace SlimeFarm;

/// <summary>Runs after a slime until that one stays somewhere.</summary>
public sealed class FollowObjectCommand(StageObjectBase target) : WalkCommand, IValidatableCommand
{
    const float LookAgain = 2;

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
        if (!Actor.HasNaviPath() || Target is not StageActor_Slime slime)
        {
            Cancel();
            return;
        }
        Tire(deltaTime);
        _untilLook -= deltaTime;
        if (slime.Context.IsInBungalow || (slime.CommandRunner.IsQueueEmpty && !slime.NavAgent.IsMoving))
            Stop(EStageCommandState.Success);
        else if (_untilLook < 0)
            SetOut();
    }
}
