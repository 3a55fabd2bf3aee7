namespace SlimeFarm;

public sealed partial class GameStageLogic
{
    const float NextInLine = 0.1f, HurriedPace = 1.5f, StandingSeconds = 2;

    /// <summary>Makes room around a place: idle slimes line up on both sides and watch.</summary>
    public void EnqueueMoveOutAndWait(Vector2 targetPos, float range)
    {
        var distance = range / 2;
        foreach (var slime in GetSlimesOnStage())
        {
            if (!IsInTheWay(slime))
                continue;
            slime.Interaction.ShowEmote(EBehaviorType.CarryCropToWindmill);
            slime.CommandRunner.Clear();
            var side = slime.GetLocalPosition().X > targetPos.X ? distance : -distance;
            var walk = new MoveToPositionCommand(targetPos.OffsetX(side), useExactlyPosition: true) { Pace = HurriedPace };
            slime.CommandRunner.Enqueue(walk);
            KeepToItself(slime, walk);
            slime.CommandRunner.Enqueue(new CallbackCommand(() =>
            {
                slime.Interaction.ShowEmote(EBehaviorType.Pet);
                slime.Viewer.LookAtForLocalPosition(targetPos);
            }));
            slime.CommandRunner.Enqueue(new WaitCommand(StandingSeconds));
            distance += NextInLine;
        }

        bool IsInTheWay(StageActor_Slime slime) =>
            slime.Hold == EHold.None && Vector2.Distance(slime.GetLocalPosition(), targetPos) <= range
            && (slime.CommandRunner.IsIdle || IsIdling(slime.BehaviorAI.CurrentPlan?.plan.targetEBehavior));

        static bool IsIdling(EBehaviorType? aim) => aim is null or EBehaviorType.Idle or EBehaviorType.IdleLookAround;
    }
}
