/*
 * Chooses the joint action by the kind that the first step decided, and runs it as a step of its
 * own. How the members are left depends on how that ends.
 */
using static SlimeFarm.Data_ContentSlimeCompany;

namespace SlimeFarm;

/// <summary>They do what they have come for.</summary>
public sealed class Company_7_ActingCommand(Data_ContentSlimeCompany company) : CompanyStep(company, ECompanyState.Acting)
{
    protected override void SetUp()
    {
        // Both naps share one action, as they differ in who was invited. A kind without an arm
        // gives null, and nothing is queued.
        CompanyAction? action = Company.ActionType switch
        {
            EActionType.LookAround => new CompanyAction_LookAroundCommand(Company),
            EActionType.SleepWithSameSlime or EActionType.SleepWithNearbySlime => new CompanyAction_SleepWithSameSlime(Company),
            EActionType.EdgeWatching => new CompanyAction_EdgeWatching(Company),
            EActionType.PlayDance => new CompanyAction_PlayDance(Company),
            EActionType.PretendToLineUp => new CompanyAction_PretendToLineUp(Company),
            EActionType.DropOwnGemsAtFarmHouse => new CompanyAction_DropOwnGemsAtFarmHouse(Company),
            EActionType.OutskirtPatrol => new CompanyAction_OutskirtPatrolCommand(Company),
            EActionType.UseRestaurant => new CompanyAction_UseRestaurantCommand(Company),
            _ => null,
        };
        if (action != null)
            Steps.Enqueue(action);
    }

    /// <summary>After a success the members may finish what they are doing.</summary>
    protected override void OnEnd(bool hasSucceeded)
    {
        // This step has no emote of its own for the base to hide, so whatever the action left over
        // the leader's head is cleared here.
        Actor.Interaction.HideEmoji();
        // `StandIdle` leaves the members' queued commands alone, while `StopFollowers` clears them
        // and halts their walk.
        if (hasSucceeded)
            Followers.ForEach(CompanyMembership.StandIdle);
        else
            StopFollowers();
    }
}
