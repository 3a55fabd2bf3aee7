namespace SlimeFarm;

/// <summary>Fetches what was bought at the crops stand and still lies there.</summary>
public sealed class Happy_CollectMarketGoodsCommand : FetchFoodCommand
{
    protected override void Begin() => FindBuilding(EBuildingType.CropsStand, stand =>
    {
        var place = stand.GetWorldPosition();
        var goods = Actor.Props.GetPropsOfType<StagePropFood>()
            .Where(food => IsForWindmill(food) && !food.IsReserved && Vector2.Distance(food.GetWorldPosition(), place) <= Reach)
            .RandomElement();
        if (goods == null)
        {
            Cancel();
            return;
        }
        EnqueueApproach(stand, goods.GetWorldPosition().X - place.X);
        Steps.Enqueue(new CallbackCommand(TakeAround));
    });
}
