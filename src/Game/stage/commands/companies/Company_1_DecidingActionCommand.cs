/*
 * Fills in the plan that the later steps read from the shared company: the kind of action, its
 * length and the filter for members. All this is written when the idle wait has succeeded, so
 * nothing is decided if the leader is interrupted while it thinks.
 */
using static SlimeFarm.Data_ContentSlimeCompany;

namespace SlimeFarm;

/// <summary>The leader thinks for a moment: what shall they do, how long, and who may come along?</summary>
public sealed class Company_1_DecidingActionCommand(Data_ContentSlimeCompany company)
    : CompanyStep(company, ECompanyState.DecidingAction, EBehaviorType.Work)
{
    protected override void SetUp() => Steps.Enqueue(new IdleCommand(Company.DecidingActionOption.DecidingDuration));

    protected override void OnStepSuccess(IStageCommand step)
    {
        var leader = (StageActor_Slime)Actor;
        // A kind that was set beforehand is kept; only `None` is replaced, by the leader's rarity.
        if (Company.ActionType == EActionType.None)
            Company.SetActionType(leader.Context.Rarity);
        Company.ActingOption.ActingTime = Company.ActionType switch
        {
            EActionType.LookAround => 7,
            EActionType.EdgeWatching or EActionType.PretendToLineUp => 10,
            EActionType.PlayDance => 5,
            EActionType.DropOwnGemsAtFarmHouse or EActionType.OutskirtPatrol => 3,
            _ => 1,
        };
        // Kept as a function, because it is asked later, for each candidate that the gathering
        // step looks at.
        Company.MemberGatheringOption.FindFilterFunc = Company.ActionType switch
        {
            EActionType.SleepWithSameSlime => other => other is StageActor_Slime slime && slime.Data == leader.Data,
            EActionType.DropOwnGemsAtFarmHouse => static other => other is StageActor_Slime slime && slime.IsGemMax(),
            _ => static _ => true,
        };
        End(EStageCommandState.Success);
    }
}
