namespace SlimeFarm;

public sealed partial class GameStageLogic
{
    /// <summary>Lets one slime near a place do something right away: one that is free, or is only doing one of the given things.</summary>
    public void TryToSlimeInjectingCommand(Vector2 localPos, EBehaviorType[] targetBehaviorType, IStageCommand command, float maxDistance)
    {
        if (GetSlimesOnStage().Where(IsFree).RandomElement() is not { } chosen)
            return;
        chosen.CommandRunner.EnqueueEmergency(command);
        KeepToItself(chosen, command);

        bool IsFree(StageActor_Slime slime) =>
            slime.Hold == EHold.None && !slime.CommandRunner.IsEmergencyMode
            && (slime.BehaviorAI.CurrentPlan is not { } current || targetBehaviorType.Contains(current.plan.targetEBehavior))
            && slime.GetSideDistance(localPos) <= maxDistance;
    }

    /// <summary>Nobody draws the slime into a talk, a company or a fright until its next command is over.</summary>
    static void KeepToItself(StageActor_Slime slime, IStageCommand command)
    {
        if (slime.TryReserve(slime))
            slime.CommandRunner.WhenOver(command, () => slime.ClearReserveSafe(slime));
    }
}
