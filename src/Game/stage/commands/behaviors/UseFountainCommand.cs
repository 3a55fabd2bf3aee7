using static SlimeFarm.FindObjectCommand;

namespace SlimeFarm;

/// <summary>Bathes in the nearest fountain that has room.</summary>
public sealed class UseFountainCommand : CompositeCommand
{
    StagePropBuilding? _fountain;

    protected override void Begin() => Steps.Enqueue(new FindObjectCommand<StagePropBuilding>(
        new SearchOption<StagePropBuilding> { Reservable = true, CustomFilter = HasRoom },
        (nearest, _) =>
        {
            _fountain = nearest;
            EnqueueApproach(nearest);
            Steps.Enqueue(new UseFountainPoolCommand(nearest.Get<StagePropBuilding_Fountain>()!));
        }));

    /// <summary>The player may have taken it in hand while the actor was on its way, or busy with something else.</summary>
    protected override void Watch()
    {
        var isGone = _fountain is { IsInstalled: false } && Actor.Perch == null;
        if (isGone || (_fountain?.ReservedBy is { } holder && holder != Actor))
            Cancel();
    }

    static bool HasRoom(StagePropBuilding building) =>
        building is { BuildingType: EBuildingType.Fountain, IsInstalled: true }
        && building.Get<StagePropBuilding_Fountain>()?.IsSeatable() == true;
}
