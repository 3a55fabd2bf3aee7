/*
 * Gathers members one by one in a loop: a search finds a slime, `GoTo` reserves it and walks the
 * leader there, `OnStepSuccess` registers it, and `OnStepsDone` starts the next search after a
 * pause. `_chosen` is the slime that is invited but not registered yet, and it must be let go
 * whenever the invitation comes to nothing. Registered members are found through the company's
 * `MemberIds`, which count the leader too.
 */
using static SlimeFarm.Data_ContentSlimeCompany;

namespace SlimeFarm;

/// <summary>
/// The leader goes from one idle slime to the next and invites it. Who is chosen waits for it; who has joined comes along.
/// </summary>
public sealed class Company_3_MemberGatheringCommand(Data_ContentSlimeCompany company, int targetMemberCount)
    : CompanyStep(company, ECompanyState.MemberGathering)
{
    /// <summary>What a tick counts on both timers of the search, however fast the frames come.</summary>
    const float Tick = 1 / 60f;

    const float Greeting = 1;

    /// <summary>How far behind each other those walk who have joined.</summary>
    const float InFile = 0.4f;

    StageActor_Slime? _chosen;
    float _lastSearchTime;
    float _searchElapsedTime;

    /// <summary>
    /// The leader and one friend are the least that make a company.
    /// </summary>
    bool IsEnough => Company.MemberIds.Count >= 2;

    Data_ContentSlimeCompanyController Companies => Actor.GameStageDataContents.Context.SlimeCompanyController;

    public void FindNextMember() => Steps.Enqueue(
        new FindObjectCommand<StageActor_Slime>(new() { Reservable = true, CustomFilter = MayJoin }, (slime, _) => GoTo(slime)));

    /// <summary>False for the leader, and for one who is in a company already.</summary>
    public bool RegisterMember(StageActorBase? member)
    {
        if (member is not StageActor_Slime slime || !Companies.JoinToCompany(Company.LeaderId, slime.InstanceID))
            return false;
        CompanyPennant.Raise(slime, Company);
        return true;
    }

    protected override void SetUp()
    {
        CompanyPennant.Raise((StageActor_Slime)Actor, Company);
        FindNextMember();
    }

    protected override void Watch()
    {
        // Each join sets this timer back to zero, so it limits the time since the last success and
        // not the whole search. A limit of 10 is used up after about 600 ticks.
        _searchElapsedTime += Tick;
        if (_searchElapsedTime >= Company.MemberGatheringOption.MemberMaxSearchTime)
            End(IsEnough ? EStageCommandState.Success : EStageCommandState.Failed);
    }

    protected override void OnStepsDone(float deltaTime)
    {
        if (Company.MemberIds.Count >= targetMemberCount)
        {
            End(EStageCommandState.Success);
            return;
        }
        _lastSearchTime += Tick;
        if (_lastSearchTime < Company.MemberGatheringOption.MemberSearchInterval)
            return;
        _lastSearchTime = 0;
        FindNextMember();
    }

    protected override void OnStepSuccess(IStageCommand step)
    {
        if (step is FindObjectCommand<StageActor_Slime>)
            Actor.Interaction.ShowEmote(EBehaviorType.BuffReceived);
        // The walk's end is what counts, before the greeting is over. `Follows` is asked again
        // because the slime may have been taken away while the leader was walking.
        if (step is not MoveToObjectCommand { Target: StageActor_Slime member } || !member.Follows(Actor) || !RegisterMember(member))
            return;
        Actor.Viewer.LookAt(member);
        member.Viewer.LookAt(Actor);
        member.Interaction.ShowEmote(EBehaviorType.TalkWith);
        (_chosen, _searchElapsedTime) = (null, 0);
    }

    /// <summary>
    /// When nobody else can be found, a company of two goes ahead even if four were wanted. A
    /// failed walk ends the step as failed, whatever the count.
    /// </summary>
    protected override void OnStepFailed(IStageCommand step) =>
        End(step is FindObjectCommand<StageActor_Slime> && IsEnough ? EStageCommandState.Success : EStageCommandState.Failed);

    /// <summary>
    /// Empty after a join, so only a slime still waiting for its invitation is sent off.
    /// </summary>
    protected override void OnEnd(bool hasSucceeded) => _chosen?.LeaveCompany(Actor);

    /// <summary>
    /// Without a filter the last test yields null, which is not false, so anybody may join.
    /// </summary>
    bool MayJoin(StageActor_Slime slime) =>
        slime.Hold == EHold.None
        && slime.FSMBehavior.Is(EBehaviorType.Idle)
        && !Companies.IsInCompany(slime.InstanceID)
        && Company.MemberGatheringOption.FindFilterFunc?.Invoke(slime) != false;

    void GoTo(StageActor_Slime slime)
    {
        _chosen?.LeaveCompany(Actor);
        slime.CommandRunner.Clear();
        // Nothing is queued for a slime that somebody else holds; the next search comes after the
        // usual interval.
        if (!slime.TryReserve(Actor))
            return;
        _chosen = slime;
        slime.KeepInCompany();
        // The leader stops on the side it comes from, and the file lines up behind it. With the
        // leader at x = 2 and the slime at 5, `side` is -0.4: the file is counted from 4.6, so the
        // first follower goes to 4.2 and the next to 3.8.
        var side = MathF.CopySign(InFile, Actor.GetLocalPosition().X - slime.GetLocalPosition().X);
        EnqueueApproach(slime, side);
        Steps.Enqueue(new WaitCommand(Greeting));
        var place = slime.GetLocalPosition().OffsetX(side);
        foreach (var member in Followers)
            member.TakeOrders().Enqueue(new MoveToPositionCommand(place = place.OffsetX(side)));
    }
}
