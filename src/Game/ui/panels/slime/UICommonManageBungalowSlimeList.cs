namespace SlimeFarm;

/// <summary>Everybody who rests in the bungalow, its free beds, and the next bed to buy.</summary>
public sealed class UICommonManageBungalowSlimeList : UICommonManageSlimeList
{
    protected override IMethod TakeGems => new BM_SlimeTakeAllGems(BM_SlimeTakeAllGems.ETakeType.InBungalowOnly);

    protected override Action BuySeat => new BM_SlimeBungalowAddSlot().Invoke;

    protected override bool LivesHere(StageActor_Slime slime) => slime.Context.IsInBungalow;

    protected override int CountSeats(GameStage stage) => FindBungalow(stage)?.SeatCount ?? 0;

    protected override int GetNextSeatCost(GameStage stage) =>
        FindBungalow(stage) is { } bungalow && bungalow.IsAvailableToBuyNewSlimeSeat() ? stage.Logic.GetNextSlimeBungalowSeatCost(bungalow) : 0;

    static Data_BuildingSlimeBungalow? FindBungalow(GameStage stage) =>
        stage.Data.Props.TryGetFirst(EBuildingType.SlimeBungalow, out var building)
            ? stage.Data.Contents.Context.SlimeBungalowController.GetOrAddInstanceData(building.InstanceID)
            : null;
}
