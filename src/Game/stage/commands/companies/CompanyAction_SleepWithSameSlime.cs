namespace SlimeFarm;

/// <summary>They take a nap side by side; who is more tired than the leader sleeps on.</summary>
public sealed class CompanyAction_SleepWithSameSlime(Data_ContentSlimeCompany company) : CompanyAction(company)
{
    protected override bool FailsWithLeader => true;

    protected override IEnumerable<IStageCommand> CreateCommandQueue(StageActorBase slime, int index) =>
        [new SleepCommandForDuration(Rng.Shared.Range(Company.ActingOption.ActingDurationMin, Company.ActingOption.ActingDurationMax))];
}
