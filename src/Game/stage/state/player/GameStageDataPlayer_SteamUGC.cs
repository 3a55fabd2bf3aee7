namespace SlimeFarm;

/// <summary>Which objects on the farm came with which shared pack of decorations, so that a pack can be taken away whole.</summary>
public sealed class GameStageDataPlayer_SteamUGC
{
    public Dictionary<ulong, HashSet<int>> DecorationPackApplied { get; set; } = [];

    /// <summary>Pack 0 is none.</summary>
    public void AddDecorationObject(ulong publishedFileId, int instanceId)
    {
        if (publishedFileId == 0)
            return;
        if (!DecorationPackApplied.TryGetValue(publishedFileId, out var objects))
            DecorationPackApplied[publishedFileId] = objects = [];
        objects.Add(instanceId);
    }

    /// <summary>A pack counts as applied even if it places nothing. False when it is applied already.</summary>
    public bool TryAddPack(ulong publishedFileId) => publishedFileId == 0 || DecorationPackApplied.TryAdd(publishedFileId, []);

    public void RemoveAllObject(ulong publishedFileId) => DecorationPackApplied.Remove(publishedFileId);

    public List<ulong> GetAppliedDecorationPacks() => [.. DecorationPackApplied.Keys];

    public HashSet<int> GetInstanceIdList(ulong publishedFileId) => DecorationPackApplied.GetValueOrDefault(publishedFileId) ?? [];

    /// <summary>The object came with a pack.</summary>
    public bool Has(int instanceId) => DecorationPackApplied.Values.Any(objects => objects.Contains(instanceId));

    public bool IsApplied(ulong publishedFileId) => DecorationPackApplied.ContainsKey(publishedFileId);
}
