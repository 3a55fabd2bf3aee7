namespace SlimeFarm;

/// <summary>They have a look at the world beyond the fence.</summary>
public sealed class CompanyAction_EdgeWatching(Data_ContentSlimeCompany company) : CompanyAction(company, needsTime: true)
{
    protected override IEnumerable<IStageCommand> CreateCommandQueue(StageActorBase slime, int index) => LookAround(Center);
}
