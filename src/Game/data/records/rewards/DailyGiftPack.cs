namespace SlimeFarm;

/// <summary>One of the three cards of a day: its gift is drawn from the groups.</summary>
public sealed class DailyGiftPack : Record
{
    public bool IsEnabled { get; set; } = true;

    public int MinGameDay { get; set; }

    /// <summary>Last day on which the card is dealt.</summary>
    public int MaxGameDay { get; set; } = int.MaxValue;

    public List<DailyGiftGroup> DailyGiftGroups { get; set; } = [];
}
