namespace SlimeFarm;

/// <summary>They run in a line to both ends of the farm, make sure that all is well there, and come back.</summary>
public sealed class CompanyAction_OutskirtPatrolCommand(Data_ContentSlimeCompany company) : CompanyAction(company)
{
    readonly float _fromTheEnd = Rng.Shared.Value;

    protected override IEnumerable<IStageCommand> CreateCommandQueue(StageActorBase slime, int index)
    {
        var (right, inRow) = (slime.GameStageDataContents.Context.StageGroundSize / 2f - _fromTheEnd, PlaceInRow(index));
        return [.. FallIn(), .. Patrol(right), .. Patrol(-right), .. FallIn(), SlowDown(slime)];

        IStageCommand[] FallIn() => [new MoveToPositionCommand(Center.OffsetX(inRow)), new WaitCommand(3)];

        IStageCommand[] Patrol(float end)
        {
            var place = Center with { X = end + inRow };
            return [HurryUp(slime), new MoveToPositionCommand(place), new WaitCommand(2), .. LookAround(place), new WaitCommand(3)];
        }
    }
}
