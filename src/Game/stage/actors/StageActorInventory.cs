namespace SlimeFarm;

/// <summary>What an actor carries: the gems that a slime has made, the things that a helper has picked up.</summary>
public sealed class StageActorInventory : GameItemInventory
{
    public void GetDataForRestore(StageActorRestoreData data) => data.Items = new Dictionary<EItemType, int>(Items);

    /// <summary>What the actor carries already stays as it is.</summary>
    public void Restore(StageActorRestoreData data)
    {
        foreach (var (type, count) in data.Items)
            Items.TryAdd(type, count);
    }
}
