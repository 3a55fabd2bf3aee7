namespace SlimeFarm;

public sealed partial class GameStageLogic
{
    /// <summary>Puts items into an inventory; the thing that they lay in flies up and is gone, unless it is an actor's pocket.</summary>
    public void TryPickup(
        GameItemInventory inventory, StageObjectBase obj, EItemType itemType, int itemCount, float animDelay, bool despawn) =>
        throw new NotImplementedException();
}
