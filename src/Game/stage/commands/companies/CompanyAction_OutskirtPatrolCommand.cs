namespace SlimeFarm;

/// <summary>They run in a line to both ends of the farm, make sure that all is well there, and come back.</summary>
public sealed class CompanyAction_OutskirtPatrolCommand(Data_ContentSlimeCompany company) : CompanyAction(company)
{
    readonly float _fromTheEnd = Rng.Shared.Value;

    protected override IEnumerable<IStageCommand> CreateCommandQueue(StageActorBase slime, int index)
    {
        var right = slime.GameStageDataContents.Context.StageGroundSize / 2f - _fromTheEnd;
        return [.. FallIn(), .. Patrol(right), .. Patrol(-right), .. FallIn(), SlowDown(slime)];

        IStageCommand[] FallIn() => [new MoveToPositionCommand(PlaceInRow(Center, 1, index)), new WaitCommand(3)];

        IStageCommand[] Patrol(float end)
        {
            var place = PlaceInRow(Center with { X = end }, 1, index);
            return [HurryUp(slime), new MoveToPositionCommand(place), new WaitCommand(2), .. LookAround(place), new WaitCommand(3)];
        }
    }
}
