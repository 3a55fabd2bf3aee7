namespace SlimeFarm;

/// <summary>They queue for nothing, and turn their heads on the same count.</summary>
public sealed class CompanyAction_PretendToLineUp(Data_ContentSlimeCompany company) : CompanyAction(company, needsTime: true)
{
    readonly int _lookCheck1 = Rng.Shared.Range(2, 5), _lookCheck2 = Rng.Shared.Range(0, 2);
    readonly float _dir = GameRandom.Direction1D(1);

    protected override IEnumerable<IStageCommand> CreateCommandQueue(StageActorBase slime, int index)
    {
        yield return new MoveToPositionCommand(PlaceInRow(Center, _dir, index), useExactlyPosition: true);
        for (var i = 0; i < ActingTime; i++)
        {
            yield return new LookDirectionCommand(isRight: i % _lookCheck1 == _lookCheck2);
            yield return new IdleCommand();
        }
    }
}
