/*
 * Makes the leader's own spot the meeting place and sends each follower to a place in the rows
 * before it. The leader gets no step to do, so `OnStepsDone` watches for arrival or timeout.
 */
using static SlimeFarm.Data_ContentSlimeCompany;

namespace SlimeFarm;

/// <summary>The leader calls everybody together, and gives up when they take too long.</summary>
public sealed class Company_4_WaitingMembersCommand(Data_ContentSlimeCompany company)
    : CompanyStep(company, ECompanyState.WaitingMembers, EBehaviorType.TalkWith)
{
    /// <summary>Who is so near a meeting place has arrived.</summary>
    internal const float NearEnough = 1.5f;

    Vector2 _gatherPosition;
    float _waitTime;

    /// <summary>
    /// Asks those who follow now, so one who was taken away holds nobody up.
    /// </summary>
    public bool CheckAllMembersGathered() =>
        Followers.TrueForAll(member => Vector2.Distance(member.GetLocalPosition(), _gatherPosition) <= NearEnough);

    protected override void SetUp()
    {
        _gatherPosition = Actor.GetLocalPosition();
        // Arrival is measured from the leader's spot, not from each place. The twelfth place,
        // (0.6, -1.2), is 1.34 away and counts; a thirteenth, 1.62 away, would lie outside
        // `NearEnough`.
        foreach (var (index, member) in Followers.Index())
            member.TakeOrders().Enqueue(new MoveToPositionCommand(_gatherPosition + PlaceInRows(index)));
    }

    protected override void OnStepsDone(float deltaTime)
    {
        _waitTime += deltaTime;
        if (_waitTime >= Company.WaitingMembersOption.MaxWaitTime)
            Cancel();
        else if (CheckAllMembersGathered())
            End(EStageCommandState.Success);
    }

    protected override void OnEnd(bool hasSucceeded)
    {
        base.OnEnd(hasSucceeded);
        Followers.ForEach(static member => member.Interaction.HideEmoji());
    }
}
