namespace SlimeFarm;

/// <summary>Takes one of a day's gifts; the payload is its place among the cards.</summary>
public sealed record BM_UIComponentDailyGiftItem(BM_UIComponentDailyGiftItem.ECommand Command, int DayIndex, object? Payload)
    : BM_MobileBase(Payload)
{
    public enum ECommand { None, SelectDailyGift }
}
