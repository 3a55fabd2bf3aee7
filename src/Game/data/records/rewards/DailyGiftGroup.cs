namespace SlimeFarm;

/// <summary>A gift of the day: items, food, slimes or a kindness to all.</summary>
public sealed class DailyGiftGroup : Record
{
    public EDailyGiftGroup GroupType { get; set; }

    public bool IsEnabled { get; set; } = true;

    public ERarity Rarity { get; set; }

    public int Weight { get; set; } = 1;

    public int MinAmount { get; set; } = 1;

    /// <summary>Never reached: the amount stays below it.</summary>
    public int MaxAmount { get; set; } = 2;

    /// <summary>Handed out as they are, whatever the amount.</summary>
    public Dictionary<EItemType, int> ItemRewards { get; set; } = [];

    public Dictionary<FoodData, int> FoodRewards { get; set; } = [];

    public Dictionary<SlimeData, int> SlimeRewards { get; set; } = [];

    public List<BuffData> Buffs { get; set; } = [];

    public override string TextTable => "Trade";

    /// <summary>Gifts of a kind share their name, whatever lies inside.</summary>
    public override string TextKey => $"Gift.{GroupType}";

    public string GiftName => GetName();

    public string GiftDesc => GetDesc();

    public int DrawAmount() => Rng.Shared.Range(MinAmount, MaxAmount);

    public string GetName() => LocalizedName() is { Length: > 0 } localized ? localized : title;

    public string GetDesc() => LocalizedDescription();
}
