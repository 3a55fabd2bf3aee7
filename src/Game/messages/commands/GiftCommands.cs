namespace SlimeFarm;

/// <summary>Takes one of a day's gifts.</summary>
public sealed record BM_UIComponentDailyGiftItem(int DayIndex, int OptionIndex) : BM_Base;
