namespace SlimeFarm;

/// <summary>How far a command has come; the runner acts on it after every step.</summary>
public enum EStageCommandState
{
    /// <summary>Not started.</summary>
    None,

    Init,
    Running,

    /// <summary>The next command may begin.</summary>
    Success,

    /// <summary>What was to follow makes no sense any more: the runner drops it.</summary>
    Failed,

    CancelledAndNextStep,
    FailedAndNextStep,
}

/// <summary>Something that an object does over time, step by step on its <see cref="CommandRunner"/>.</summary>
public interface IStageCommand
{
    EStageCommandState State { get; }

    /// <summary>One step of 0.1 game seconds.</summary>
    void Execute(StageObjectBase actor, float deltaTime);

    /// <summary>Stops now and gives back whatever it holds. A command that stays in <c>None</c> refuses and begins anew.</summary>
    void Cancel();

    /// <summary>None for a command that a loaded farm does without.</summary>
    CommandData? GetSaveData();

    /// <summary>Hands a command that was just made again what was saved of it.</summary>
    void RestoreFromData(CommandData data);
}

/// <summary>A command that makes no sense without its target; asked before every step.</summary>
public interface IValidatableCommand
{
    bool IsValid();
}

/// <summary>
/// A command that has something to see to when an emergency pushes it aside, or somebody takes its actor over for a while.
/// </summary>
public interface IPausableCommand
{
    void OnPause() { }

    void OnResume();
}
