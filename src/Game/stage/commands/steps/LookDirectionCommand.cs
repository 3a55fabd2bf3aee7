namespace SlimeFarm;

/// <summary>Turns the actor to the right or to the left.</summary>
public sealed class LookDirectionCommand(bool isRight) : CommandBase
{
    public override void Execute(StageObjectBase actor, float deltaTime)
    {
        actor.Viewer.SetDirection(isRight);
        State = EStageCommandState.Success;
    }
}
