namespace SlimeFarm;

/// <summary>They dance, each in its own way.</summary>
public sealed class CompanyAction_PlayDance(Data_ContentSlimeCompany company) : CompanyAction(company)
{
    protected override bool FailsWithLeader => true;

    protected override IEnumerable<IStageCommand> CreateCommandQueue(StageActorBase slime, int index) =>
        Enumerable.Range(0, ActingTime).SelectMany(static IEnumerable<IStageCommand> (_) => [new PlayDanceCommand(), new IdleCommand()]);
}
