namespace SlimeFarm;

/// <summary>A special offer that is paid with gems: a helper for some days, food or items.</summary>
public sealed class GemShopItemData : Record
{
    public int GemPrice { get; set; }

    public Dictionary<EItemType, int> RewardItems { get; set; } = [];

    public List<BuffData> BuffData { get; set; } = [];

    public Dictionary<SlimeData, int> SlimeRewards { get; set; } = [];

    /// <summary>Helpers with the days they stay.</summary>
    public Dictionary<NpcData, int> SummonNpcRewards { get; set; } = [];

    public Dictionary<FoodData, int> FoodRewards { get; set; } = [];

    public override string TextTable => "Trade";

    public string ItemName => title;

    public string ItemNameLocalized => LocalizedName();

    public string ItemDescLocalized => LocalizedDescription();

    public string GetItemName() => ItemNameLocalized is { Length: > 0 } localized ? localized : ItemName;
}
