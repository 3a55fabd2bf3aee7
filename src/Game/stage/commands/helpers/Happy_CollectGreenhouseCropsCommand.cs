/*
 * Walks to a greenhouse that has food, takes some out of its inventory and passes it to Take.
 */
namespace SlimeFarm;

/// <summary>Fetches crops of one kind out of a greenhouse.</summary>
public sealed class Happy_CollectGreenhouseCropsCommand : FetchFoodCommand
{
    protected override void Begin() => FindBuilding(
        EBuildingType.GreenHouse,
        greenhouse =>
        {
            EnqueueApproach(greenhouse);
            Steps.Enqueue(new TakeOutAnyFoodCommand(greenhouse.Inventory, MostFoods));
        },
        static greenhouse => greenhouse.Inventory.HasAnyFood());

    protected override void OnStepSuccess(IStageCommand step)
    {
        // The crops that were taken out are found again by the actor's reservation on them.
        if (step is TakeOutAnyFoodCommand && Actor.Props.TryGetPropsReservedBy<StagePropFood>(Actor, out var crops))
            Take(crops);
    }
}
