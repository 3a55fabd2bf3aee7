namespace SlimeFarm;

/// <summary>A kind of slime in one rarity.</summary>
public readonly record struct SlimeTypeKey(string guid, ERarity rarity);

/// <summary>What the book knows of one kind and rarity.</summary>
public sealed class SlimeTypeData
{
    public int caughtCount { get; set; }
}

/// <summary>The player's collection: which slimes were ever here, in which rarities, and how many.</summary>
public sealed class GameStageDataPlayer_SlimeBook
{
    [Saved]
    readonly Dictionary<SlimeTypeKey, SlimeTypeData> _caughtSlimes = [];

    public void AddCaughtSlimeGuid(string guid, ERarity rarity)
    {
        var key = new SlimeTypeKey(guid, rarity);
        if (!_caughtSlimes.TryGetValue(key, out var data))
            _caughtSlimes[key] = data = new SlimeTypeData();
        data.caughtCount++;
    }

    public bool Has(string guid, ERarity rarity) => _caughtSlimes.ContainsKey(new SlimeTypeKey(guid, rarity));

    public bool HasWithoutRarity(string guid) => GetOwnedRarities(guid).Length > 0;

    public int GetCaughtCount(string guid, ERarity rarity) => _caughtSlimes.GetValueOrDefault(new SlimeTypeKey(guid, rarity))?.caughtCount ?? 0;

    public ERarity[] GetOwnedRarities(string guid) => [.. Enum.GetValues<ERarity>().Where(rarity => Has(guid, rarity))];
}
