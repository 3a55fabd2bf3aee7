namespace SlimeFarm;

/// <summary>Takes a nap on a log bench.</summary>
public sealed class UseLogBenchCommand() : UseSeatCommand(EBuildingType.LogBench)
{
    protected override bool IsSeatable(StagePropBuilding building) => building.Get<StagePropBuilding_LogBench>()?.IsSeatable() == true;

    protected override void TakeSeat(StagePropBuilding building) => Actor.TryUseLogBench(building);
}
