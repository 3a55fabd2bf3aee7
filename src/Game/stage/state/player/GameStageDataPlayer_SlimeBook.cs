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
    static readonly ERarity[] Rarities = Enum.GetValues<ERarity>();

    [Saved, Essential]
    readonly Dictionary<SlimeTypeKey, SlimeTypeData> _caughtSlimes = [];

    public void Initialize() => _caughtSlimes.Clear();

    public void AddCaughtSlimeGuid(string guid, ERarity rarity)
    {
        var key = new SlimeTypeKey(guid, rarity);
        if (!_caughtSlimes.TryGetValue(key, out var data))
            _caughtSlimes[key] = data = new SlimeTypeData();
        data.caughtCount++;
    }

    public bool Has(string guid, ERarity rarity) => _caughtSlimes.ContainsKey(new SlimeTypeKey(guid, rarity));

    /// <summary>The kind is discovered.</summary>
    public bool HasWithoutRarity(string guid) => Array.Exists(Rarities, rarity => Has(guid, rarity));

    public bool HasWithAllRarity(string guid) => HasUpTo(ERarity.Mythic, guid);

    public bool HasToEpicRarity(string guid) => HasUpTo(ERarity.Epic, guid);

    public bool HasToRareRarity(string guid) => HasUpTo(ERarity.Rare, guid);

    public int GetCaughtCount(string guid, ERarity rarity) =>
        _caughtSlimes.GetValueOrDefault(new SlimeTypeKey(guid, rarity))?.caughtCount ?? 0;

    public IReadOnlyDictionary<SlimeTypeKey, SlimeTypeData> GetAllCaughtSlimes() => _caughtSlimes;

    public ERarity[] GetOwnedRarities(string guid) => Array.FindAll(Rarities, rarity => Has(guid, rarity));

    /// <summary>The kinds that the shop may offer, each as often as it stands in the book.</summary>
    public string[] GetAvailableSlimesForShop() =>
        [.. _caughtSlimes.Where(slime => slime.Value.caughtCount > 0 && HasToRareRarity(slime.Key.guid)).Select(slime => slime.Key.guid)];

    bool HasUpTo(ERarity highest, string guid) => Array.TrueForAll(Rarities, rarity => rarity > highest || Has(guid, rarity));
}
