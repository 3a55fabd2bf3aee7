namespace SlimeFarm;

/// <summary>Lets time pass and the actor go on with whatever it is showing.</summary>
public sealed class IntervalCommand(float seconds) : CommandBase
{
    float _elapsed;

    public IntervalCommand() : this(0) { }

    /// <summary>Some time between both.</summary>
    public IntervalCommand(float min, float max) : this(Rng.Shared.Range(min, max)) { }

    public override void Execute(StageObjectBase actor, float deltaTime)
    {
        _elapsed += deltaTime;
        State = seconds <= _elapsed ? EStageCommandState.Success : EStageCommandState.Running;
    }
}
