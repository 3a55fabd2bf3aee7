namespace SlimeFarm;

// Commands that this edition knows by name only: nothing sends them, and the farm would answer with a warning in the log.

/// <summary>Another bed; <see cref="BM_SlimeBungalowAddSlot"/> is the one that is heard.</summary>
public sealed record BM_BungalowAddSlot : BM_Base;

/// <summary>Of the row of gifts, whose cards send their own.</summary>
public sealed record BM_UICommonDailyGiftSelector(BM_UICommonDailyGiftSelector.ECommand Command) : BM_MobileBase
{
    public enum ECommand { None }
}

/// <summary>Of the gifts' panel, whose cards send their own.</summary>
public sealed record BM_UIPanelMobileDailyGift(BM_UIPanelMobileDailyGift.ECommand Command) : BM_MobileBase
{
    public enum ECommand { None }
}

/// <summary>Of the gem shop, whose cards send their own.</summary>
public sealed record BM_UICommonShopSpecialAbility(BM_UICommonShopSpecialAbility.ECommand Command) : BM_MobileBase
{
    public enum ECommand { None }
}
