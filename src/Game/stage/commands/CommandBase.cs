namespace SlimeFarm;

/// <summary>Every command of the game. It is saved by the name of its class and begins anew after loading.</summary>
public abstract class CommandBase : IStageCommand
{
    static int _made;

    /// <summary>Counts all commands of a run; it is not saved.</summary>
    public int ID { get; } = _made++;

    public EStageCommandState State { get; protected set; }

    public abstract void Execute(StageObjectBase actor, float deltaTime);

    public virtual void Cancel() => State = EStageCommandState.Failed;

    public virtual CommandData? GetSaveData() => CommandFactory.Describe(this);

    public virtual void RestoreFromData(CommandData data) { }
}
