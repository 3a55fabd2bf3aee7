/*
 * Waits a second and then dissolves the company, however the step ends. Each member leaves, and
 * those still with the leader show their joy.
 */
using static SlimeFarm.Data_ContentSlimeCompany;

namespace SlimeFarm;

/// <summary>After a last second together they part, gladly.</summary>
public sealed class Company_8_FinishedCommand(Data_ContentSlimeCompany company) : CompanyStep(company, ECompanyState.Finished)
{
    protected override void SetUp() => Steps.Enqueue(new WaitCommand(1));

    protected override void OnEnd(bool hasSucceeded) => DismissCompany();

    void DismissCompany()
    {
        foreach (var slime in Actor.Actors.GetAll(Company.MemberIds))
        {
            // Must be read before `LeaveCompany`, which clears the very reservation that `Follows`
            // checks.
            var isWithUs = slime == Actor || slime.Follows(Actor);
            slime.LeaveCompany(Actor);
            if (!isWithUs)
                continue;
            slime.Interaction.ShowEmote(Rng.Shared.Value > 0.5f ? EBehaviorType.Pet : EBehaviorType.Play);
            // Queued after leaving, as an order to a slime that is free again.
            slime.CommandRunner.Enqueue(new WaitCommand(1));
        }
        Actor.GameStageDataContents.Context.SlimeCompanyController.CleanupCompany(Actor.InstanceID);
    }
}
