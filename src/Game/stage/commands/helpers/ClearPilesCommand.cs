namespace SlimeFarm;

/// <summary>The cleaner goes from pile to pile until none is left, then home. A guest hands over on the spot.</summary>
public abstract class ClearPilesCommand<T>(ESearchMethod way) : CompositeCommand where T : StagePropETC
{
    T? _pile;

    protected override void Begin() => Steps.Enqueue(new FindObjectCommand<T>(
        new SearchOption<T> { Reservable = true, SearchMethod = way },
        (pile, _) =>
        {
            _pile = pile;
            Steps.Enqueue(new ReserveObjectCommand(pile));
            EnqueueApproach(pile);
            Steps.Enqueue(new InteractCommand(pile));
        }));

    protected override void OnStepBegin(IStageCommand step)
    {
        if (step is not InteractCommand)
            return;
        Actor.Animator.Play(AnimNamesHash.Play);
        (_pile as StagePropETC_Dust)?.ShakeLoop();
    }

    protected override void OnStepSuccess(IStageCommand step)
    {
        if (step is not InteractCommand)
            return;
        if (Actor.Props.GetPropsOfType<T>().Any(static pile => pile is { IsValid: true, IsReserved: false }))
            Restart();
        else if ((Actor as StageActor_Helper)?.FindHome() != null)
            Steps.Enqueue(new RobotCleaner_ReturnHomeCommand());
        else
            Actor.TransferItemsToPlayer();
    }

    protected override void OnEnd(bool hasSucceeded)
    {
        if (_pile is not { IsValid: true } pile)
            return;
        (pile as StagePropETC_Dust)?.StopShaking();
        pile.ClearReserveSafe(Actor);
    }
}

/// <summary>Sweeps the dust away.</summary>
public sealed class RobotCleaner_CleanFarmCommand() : ClearPilesCommand<StagePropETC_Dust>(ESearchMethod.Random);

/// <summary>Brings the gems home that lie about.</summary>
public sealed class RobotCleaner_TakeGemCommand() : ClearPilesCommand<StagePropETC_Gem>(ESearchMethod.Nearest);
