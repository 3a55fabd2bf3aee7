namespace SlimeFarm;

/// <summary>A mark among the steps of a behaviour: whoever hears of its success knows how far they have come.</summary>
public sealed class CheckIdCommand : CommandBase
{
    public CheckIdCommand(string id) => (TargetId, State) = (id, EStageCommandState.Running);

    public string TargetId { get; }

    public override void Execute(StageObjectBase actor, float deltaTime) => State = EStageCommandState.Success;
}
