/*
 * Picks a random unreserved food for the windmill within Reach of a crops stand, walks there and
 * calls TakeAround, or cancels when there is none.
 */
namespace SlimeFarm;

/// <summary>Fetches what was bought at the crops stand and still lies there.</summary>
public sealed class Happy_CollectMarketGoodsCommand : FetchFoodCommand
{
    protected override void Begin() => FindBuilding(EBuildingType.CropsStand, stand =>
    {
        var goods = Actor.Props.GetPropsOfType<StagePropFood>()
            .Where(food => IsForWindmill(food) && !food.IsReserved && stand.GetSideDistance(food.GetLocalPosition()) <= Reach)
            .RandomElement();
        if (goods == null)
        {
            Cancel();
            return;
        }
        // Relative to the stand: goods at X 3.5 by a stand at X 3 give 0.5.
        var offset = goods.GetWorldPosition() - stand.GetWorldPosition();
        EnqueueApproach(stand, offset.X, offsetY: offset.Y);
        Steps.Enqueue(new CallbackCommand(TakeAround));
    });
}
