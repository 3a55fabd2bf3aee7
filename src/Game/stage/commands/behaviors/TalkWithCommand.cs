using static SlimeFarm.FindObjectCommand;

namespace SlimeFarm;

/// <summary>Walks up to an idle slime for a chat of five remarks. Both hold each other and are deaf to everything else meanwhile.</summary>
public sealed class TalkWithCommand : CompositeCommand
{
    const int Remarks = 5;
    const float SecondsForRemark = 2;
    const string PartnerLock = "TalkWithCommand1", TalkerLock = "TalkWithCommand2";

    StageActor_Slime? _partner;
    float _sinceRemark;
    int _remarks;

    protected override void Begin() => Steps.Enqueue(new FindObjectCommand<StageActor_Slime>(
        new SearchOption<StageActor_Slime> { Reservable = true, CustomFilter = IsOpenToTalk }, (nearest, _) => Meet(nearest)));

    /// <summary>The partner may go, or be sent away: to bed, for one. The player may lift one of them.</summary>
    protected override void Watch()
    {
        if (_partner is { IsValid: false } or { CommandRunner.IsRunning: true } or { Hold: > EHold.Absorbed })
            Cancel();
    }

    protected override void OnStepSuccess(IStageCommand step)
    {
        if (step is MoveToClosestActorCommand)
            FaceEachOther(_partner!);
    }

    protected override void OnStepsDone(float deltaTime)
    {
        _sinceRemark += deltaTime;
        if (_partner == null || _sinceRemark < SecondsForRemark)
            return;
        _sinceRemark = 0;
        FaceEachOther(_partner);
        if (++_remarks % 2 == 1)
            _partner.Interaction.TryTalkWith(Actor);
        else
            Actor.Interaction.TryTalkWith(_partner);
        if (_remarks == Remarks)
            End(EStageCommandState.Success);
    }

    protected override void OnEnd(bool hasSucceeded)
    {
        if (_partner == null)
            return;
        Release(Actor, _partner, TalkerLock);
        Release(_partner, Actor, PartnerLock);
        if (_partner.FSMBehavior.Is(EBehaviorType.TalkWith))
            _partner.FSMBehavior.Enter(EBehaviorType.Idle);
    }

    static bool IsOpenToTalk(StageActor_Slime slime) =>
        slime.Hold == EHold.None && slime.FSMBehavior.Is(EBehaviorType.Idle)
        && (slime.BehaviorAI.CurrentPlan == null || !slime.CommandRunner.IsRunning);

    static void Release(StageActorBase actor, StageActorBase other, string lockName)
    {
        actor.Interaction.HideEmoji();
        actor.ClearReserveSafe(other);
        actor.BehaviorAI.UnlockBehavior(lockName);
    }

    void Meet(StageActor_Slime partner)
    {
        if (!Actor.TryReserve(partner))
        {
            Cancel();
            return;
        }
        _partner = partner;
        partner.TryReserve(Actor);
        partner.BehaviorAI.LockBehavior(PartnerLock);
        Actor.BehaviorAI.LockBehavior(TalkerLock);
        partner.CommandRunner.Clear();
        Steps.Enqueue(new MoveToClosestActorCommand(partner));
    }

    void FaceEachOther(StageActor_Slime partner)
    {
        Face(Actor, partner);
        Face(partner, Actor);
    }

    static void Face(StageActorBase actor, StageActorBase other)
    {
        actor.Interaction.HideEmoji();
        actor.Viewer.LookAt(other);
        actor.FSMBehavior.ChangeTo(EBehaviorType.TalkWith);
    }
}
