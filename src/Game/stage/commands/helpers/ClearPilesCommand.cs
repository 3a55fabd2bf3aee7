using static SlimeFarm.FindObjectCommand;

namespace SlimeFarm;

/// <summary>The cleaner goes from pile to pile until none is left, then home. Without a dock it hands over wherever it stops.</summary>
public abstract class ClearPilesCommand<T>(SearchOption<T>? targetOption) : ChoreCommand where T : StagePropETC
{
    T? _pile;

    /// <summary>How the next pile is chosen.</summary>
    protected SearchOption<T> TargetOption { get; set; } = targetOption ?? new() { Reservable = true, SearchMethod = ESearchMethod.Random };

    protected abstract bool HasAnyPile { get; }

    bool HasDock => (Actor as StageActor_Helper)?.FindHome() != null;

    protected override void Begin()
    {
        if (HasAnyPile)
            Steps.Enqueue(new FindObjectCommand<T>(TargetOption, (pile, _) => GoTo(pile)));
        else
            Cancel();
    }

    protected override void OnStepBegin(IStageCommand step)
    {
        if (step is not InteractCommand)
            return;
        (Actor as StageActor_RobotCleaner)?.StartCleaning();
        (_pile as StagePropETC_Dust)?.ShakeLoop();
        Actor.FSMBehavior.ChangeTo(EBehaviorType.Eat);
    }

    protected override void OnStepSuccess(IStageCommand step)
    {
        if (step is not InteractCommand)
            return;
        if (Actor.Props.GetPropsOfType<T>().Any(static pile => pile is { IsValid: true, IsReserved: false }))
            Restart();
        else if (HasDock)
            Steps.Enqueue(new RobotCleaner_ReturnHomeCommand());
    }

    protected override void OnEnd(bool hasSucceeded)
    {
        if (Actor.IsValid && !HasDock)
            Actor.TryTransferItemToPlayer();
        if (_pile is not { IsValid: true } pile)
            return;
        (pile as StagePropETC_Dust)?.StopShaking();
        pile.ClearReserveSafe(Actor);
    }

    /// <summary>As near as it gets is near enough: an old pile may hang on a roof.</summary>
    void GoTo(T pile)
    {
        _pile = pile;
        Steps.Enqueue(new ReserveObjectCommand(pile));
        Steps.Enqueue(new MoveToObjectCommand(pile));
        Steps.Enqueue(new InteractCommand(pile));
    }
}

/// <summary>Sweeps the dust away.</summary>
public sealed class RobotCleaner_CleanFarmCommand(SearchOption<StagePropETC_Dust>? targetOption)
    : ClearPilesCommand<StagePropETC_Dust>(targetOption)
{
    public RobotCleaner_CleanFarmCommand() : this(null) { }

    protected override bool HasAnyPile => Actor.HasAnyDust();
}

/// <summary>Brings the gems home that lie about: any pile first, then always the nearest.</summary>
public sealed class RobotCleaner_TakeGemCommand(SearchOption<StagePropETC_Gem>? targetOption = null)
    : ClearPilesCommand<StagePropETC_Gem>(targetOption)
{
    protected override bool HasAnyPile => Actor.HasAnyGemObject();

    protected override void OnStepSuccess(IStageCommand step)
    {
        if (step is InteractCommand)
            TargetOption = new() { Reservable = true, SearchMethod = ESearchMethod.Nearest };
        base.OnStepSuccess(step);
    }

    /// <summary>What it has taken so far is safe in its pockets.</summary>
    protected override void OnStepFailed(IStageCommand step) => End(EStageCommandState.Success);
}
