namespace SlimeFarm;

/// <summary>Every command of the game. It is saved by the name of its class and begins anew after loading.</summary>
public abstract class CommandBase : IStageCommand
{
    public EStageCommandState State { get; protected set; }

    public abstract void Execute(StageObjectBase actor, float deltaTime);

    public virtual void Cancel() => State = EStageCommandState.Failed;

    public virtual CommandData? GetSaveData() => CommandFactory.Describe(this);
}
