namespace SlimeFarm;

/// <summary>Does something when its turn has come.</summary>
public sealed class CallbackCommand(Action? callback) : CommandBase
{
    /// <summary>From a save: what it was to do is forgotten, but not what follows.</summary>
    public CallbackCommand() : this(null) { }

    public override void Execute(StageObjectBase actor, float deltaTime)
    {
        State = EStageCommandState.Success;
        callback?.Invoke();
    }
}
