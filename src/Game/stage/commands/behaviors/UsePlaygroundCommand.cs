namespace SlimeFarm;

/// <summary>Plays on the playground.</summary>
public sealed class UsePlaygroundCommand() : UseSeatCommand(EBuildingType.Playground)
{
    protected override bool IsSeatable(StagePropBuilding building) => building.Get<StagePropBuilding_Playground>()?.IsSeatable() == true;

    protected override void TakeSeat(StagePropBuilding building) => Actor.TryUsePlayground(building);
}
