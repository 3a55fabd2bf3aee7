/*
 * Queues a search for the nearest claimable food that suits the windmill and lies near a field.
 * Its callback adds the reservation, the approach and TakeAround, in that order, so a search
 * without a match leaves nothing queued behind it. LiesNearField decides per food, going through
 * the buildings anew for each.
 */
using static SlimeFarm.FindObjectCommand;

namespace SlimeFarm;

/// <summary>Fetches the crops that lie about near the fields.</summary>
public sealed class Happy_CollectFieldCropsCommand : FetchFoodCommand
{
    const float AroundField = 1;

    protected override void Begin() => Steps.Enqueue(new FindObjectCommand<StagePropFood>(
        new SearchOption<StagePropFood> { Reservable = true, CustomFilter = food => IsForWindmill(food) && LiesNearField(food) },
        (food, _) =>
        {
            Steps.Enqueue(new ReserveObjectCommand(food));
            EnqueueApproach(food);
            Steps.Enqueue(new CallbackCommand(TakeAround));
        }));

    /// <summary>On a farm without fields everything counts.</summary>
    bool LiesNearField(StagePropFood food)
    {
        var hasField = false;
        foreach (var building in Actor.Props.GetPropsOfType<StagePropBuilding>())
        {
            if (building is not { BuildingType: EBuildingType.FarmField, IsInstalled: true })
                continue;
            // Set before the distance is tested, so one installed field, however far off, makes
            // the final answer false.
            hasField = true;
            if (building.GetSideDistance(food.GetLocalPosition()) <= Actor.GetInteractRange() + AroundField)
                return true;
        }
        return !hasField;
    }
}
