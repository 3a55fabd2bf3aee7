namespace SlimeFarm;

public sealed partial class GameStageLogic
{
    /// <summary>Lets one slime near a place do something right away: one that is free, or is only doing one of the given things.</summary>
    public void TryToSlimeInjectingCommand(Vector2 localPos, EBehaviorType[] targetBehaviorType, IStageCommand command, float maxDistance)
    {
        GetSlimesOnStage().Where(IsFree).RandomElement()?.CommandRunner.EnqueueEmergency(command);

        bool IsFree(StageActor_Slime slime) =>
            !slime.IsReserved && !slime.BehaviorAI.IsBehaviorLocked && !slime.CommandRunner.IsEmergencyMode
            && (slime.BehaviorAI.CurrentPlan is not { } current || targetBehaviorType.Contains(current.plan.targetEBehavior))
            && slime.GetSideDistance(localPos) <= maxDistance;
    }
}
