namespace SlimeFarm;

/// <summary>Takes one of a day's gifts; the payload is its place among the cards.</summary>
public sealed record BM_UIComponentDailyGiftItem(BM_UIComponentDailyGiftItem.ECommand Command, int DayIndex, object? Payload)
    : BM_MobileBase(Payload)
{
    public enum ECommand { None, SelectDailyGift }
}

/// <summary>Buys the special offer in the payload.</summary>
public sealed record BM_UIShopSpecialAbilityItem(BM_UIShopSpecialAbilityItem.ECommand Command, object? Payload) : BM_MobileBase(Payload)
{
    public enum ECommand { None, Purchase }
}
