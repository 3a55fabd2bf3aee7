using static SlimeFarm.FindObjectCommand;

namespace SlimeFarm;

/// <summary>Takes the free seat of the nearest building of a kind. How long it sits there is the building's affair.</summary>
public abstract class UseSeatCommand(EBuildingType type) : CompositeCommand
{
    StagePropBuilding? _building;

    protected abstract bool IsSeatable(StagePropBuilding building);

    protected abstract void TakeSeat(StagePropBuilding building);

    protected override void Begin() => Steps.Enqueue(new FindObjectCommand<StagePropBuilding>(
        new SearchOption<StagePropBuilding>
        {
            Reservable = true,
            CustomFilter = building => building.BuildingType == type && building.IsInstalled && IsSeatable(building),
        },
        (nearest, _) => GoThere(nearest)));

    protected override void Watch()
    {
        if (_building?.ReservedBy is { } holder && holder != Actor)
            Cancel();
    }

    /// <summary>The rules seat the actor; they find the building free and the actor done with everything.</summary>
    protected override void OnEnd(bool hasSucceeded)
    {
        if (_building == null)
            return;
        _building.ClearReserveSafe(Actor);
        if (hasSucceeded)
            TakeSeat(_building);
    }

    void GoThere(StagePropBuilding building)
    {
        _building = building;
        Steps.Enqueue(new ReserveObjectCommand(building));
        EnqueueApproach(building);
    }
}
