namespace SlimeFarm;

/// <summary>How slimes with time take part in what happens near them.</summary>
public sealed partial class GameStageLogic
{
    const float HopReach = 0.6f, NearHop = 0.2f, LongestHopDelay = 0.3f, ChanceOfSpilling = 0.1f;

    /// <summary>Lets idle slimes look and show what they feel; some hop, the nearer the higher, and may lose their gems.</summary>
    public void ShowEmoteToNearbyIdleSlimes(
        Vector2 targetLocalPos, EBehaviorType type, float range, bool useJump = false, bool lookAtPos = true, bool dropGem = false,
        float duration = 2)
    {
        foreach (var slime in GetSlimesOnStage())
        {
            var distance = slime.GetSideDistance(targetLocalPos);
            if (distance > range || slime.Hold > EHold.Expected || !slime.Viewer.IsActiveRenderer)
                continue;
            slime.CommandRunner.PauseAndExecuteEmergency(new CallbackCommand(() =>
            {
                if (lookAtPos)
                    slime.Viewer.LookAtForLocalPosition(targetLocalPos);
                slime.Animator.Play(AnimNamesHash.Idle);
                slime.Interaction.ShowEmote(type);
                if (useJump && slime.Perch == null)
                    HopAway(slime, targetLocalPos, distance, dropGem);
            }));
            slime.CommandRunner.EnqueueEmergency(new WaitCommand(duration));
        }
    }

    /// <summary>Sends slimes with nothing to do to look at a building.</summary>
    public void EnqueueVisitToNewBuildingCommandToSomeSlimes(StagePropBuilding building, int maxSlimeCount, float range)
    {
        foreach (var slime in GetSlimesOnStage().Where(IsFree).RandomElementTake(maxSlimeCount))
        {
            slime.CommandRunner.Enqueue(new VisitToNewBuildingCommand(building));
            slime.CommandRunner.Enqueue(new CallbackCommand(() => slime.Interaction.ShowEmote(EBehaviorType.BuffReceived)));
            slime.CommandRunner.Enqueue(new WaitCommand(3));
        }

        bool IsFree(StageActor_Slime slime) =>
            slime.Hold == EHold.None
            && slime.BehaviorAI.CurrentPlan?.plan.targetEBehavior is EBehaviorType.Idle or EBehaviorType.IdleLookAround
            && slime.GetSideDistance(building.GetLocalPosition()) <= range;
    }

    /// <summary>
    /// A building goes away or moves: whoever sat in it, bathed or was on the way is free again, and comes down from its roof.
    /// </summary>
    public void TrySlimeCancelCommandForReserver(StageObjectBase obj)
    {
        foreach (var actor in Data.Actors.GetAll())
        {
            var isOnIt = actor.Perch == obj && actor.CommandRunner.IsRunning; // whoever hops off a seat is led down already
            if (actor.ReservedBy != obj && obj.ReservedBy != actor && !isOnIt)
                continue;
            actor.CommandRunner.Clear();
            if (actor.Perch == null)
                continue;
            actor.Interaction.HideEmoji(); // it may still show how well it sleeps
            actor.Interaction.ShowEmote(EBehaviorType.Question);
            actor.CommandRunner.Enqueue(new MoveToGroundFromRoofTop());
            actor.CommandRunner.Enqueue(new IntervalCommand(2));
        }
    }

    static void HopAway(StageActor_Slime slime, Vector2 from, float distance, bool dropGem)
    {
        var x = slime.GetLocalPosition().X;
        var way = slime.NavAgent.KeepInYard(x + (x > from.X ? 0.2f : -0.2f)) - x;
        var height = Math.Clamp(1 - distance / HopReach, 0, 1) * 0.2f;
        var delay = Math.Clamp((distance - NearHop) / (HopReach - NearHop), 0, 1) * LongestHopDelay;
        Tween.JumpBy(slime.Transform, new Vector2(way, 0), height, 0.33f).Ease(Ease.InQuad).After(delay).OnComplete(() =>
        {
            if (dropGem && Rng.Shared.Chance(ChanceOfSpilling))
                slime.DropGems();
        });
    }
}
