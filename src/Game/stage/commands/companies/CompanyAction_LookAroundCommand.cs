namespace SlimeFarm;

/// <summary>They look at a building from all sides.</summary>
public sealed class CompanyAction_LookAroundCommand(Data_ContentSlimeCompany company) : CompanyAction(company, needsTime: true)
{
    protected override bool FailsWithLeader => true;

    protected override IEnumerable<IStageCommand> CreateCommandQueue(StageActorBase slime, int index) => LookAround(Center);
}
