namespace SlimeFarm;

/// <summary>A day whose three gifts are fixed.</summary>
public sealed class DailyGiftData : Record
{
    public int DayIndex { get; set; }

    public List<DailyGiftPack> DailyGifts { get; set; } = [];
}
