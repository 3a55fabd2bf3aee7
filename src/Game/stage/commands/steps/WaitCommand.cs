namespace SlimeFarm;

/// <summary>Stands still for a while between two steps.</summary>
public sealed class WaitCommand(float seconds) : CommandBase
{
    float _elapsed;

    public WaitCommand() : this(0) { }

    public WaitCommand(Pause pause) : this(pause.Min, pause.Max) { }

    /// <summary>Some time between both.</summary>
    public WaitCommand(float min, float max) : this(Rng.Shared.Range(min, max)) { }

    public override void Execute(StageObjectBase actor, float deltaTime)
    {
        if (State == EStageCommandState.None && actor is StageActorBase able)
            able.FSMBehavior.ChangeTo(EBehaviorType.Idle);
        _elapsed += deltaTime;
        State = seconds <= _elapsed ? EStageCommandState.Success : EStageCommandState.Running;
    }

    public override CommandData? GetSaveData() => null;
}
