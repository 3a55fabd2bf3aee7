/*
 * Halts the followers at once and lets the leader wait for `waitDuration` before the joint action;
 * a failure halts them once more.
 */
using static SlimeFarm.Data_ContentSlimeCompany;

namespace SlimeFarm;

/// <summary>They have arrived, and all stand still for a moment.</summary>
public sealed class Company_6_WaitingActionCommand(Data_ContentSlimeCompany company, float waitDuration)
    : CompanyStep(company, ECompanyState.WaitingAction)
{
    protected override void SetUp()
    {
        Steps.Enqueue(new WaitCommand(waitDuration));
        StopFollowers();
    }

    protected override void OnEnd(bool hasSucceeded)
    {
        if (!hasSucceeded)
            StopFollowers();
    }
}
