namespace SlimeFarm;

public sealed partial class GameStageLogic
{
    /// <summary>Lets items fall onto the farm.</summary>
    public Task<List<StageObjectRoot>> TryDropItemToWorld(
        IReadOnlyDictionary<EItemType, int> items, Vector2 localPosition, bool pickupable, bool useChunk) =>
        throw new NotImplementedException();
}
