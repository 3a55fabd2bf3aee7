namespace SlimeFarm;

/// <summary>They run in a line to both ends of the farm, make sure that all is well there, and come back.</summary>
public sealed class CompanyAction_OutskirtPatrolCommand(Data_ContentSlimeCompany company) : CompanyAction(company)
{
    readonly float _fromTheEnd = Rng.Shared.Value;

    protected override IEnumerable<IStageCommand> CreateCommandQueue(StageActorBase slime, int index)
    {
        var right = slime.GameStageDataContents.Context.StageGroundSize / 2f - _fromTheEnd;
        return [.. FallIn(), .. Patrol(right), .. Patrol(-right), .. FallIn(Hurry)];

        IStageCommand[] FallIn(float? pace = null) =>
            [new MoveToPositionCommand(PlaceInRow(Center, 1, index)) { Pace = pace }, new WaitCommand(3)];

        IStageCommand[] Patrol(float end)
        {
            var place = PlaceInRow(Center with { X = end }, 1, index);
            return
            [
                ShowHurry(slime), new MoveToPositionCommand(place) { Pace = Hurry }, new WaitCommand(2),
                .. LookAround(place, Hurry), new WaitCommand(3),
            ];
        }
    }
}
