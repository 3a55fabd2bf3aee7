namespace SlimeFarm;

/// <summary>What the list of slimes is sorted by. Saves hold the numbers.</summary>
public enum ESlimeSortingType { None, Rarity, Type, StoredGemAmount }

/// <summary>Which end of the list comes first. Saves hold the numbers.</summary>
public enum ESlimeSortingOrder { None, Ascending, Descending }

/// <summary>How the list of slimes is sorted.</summary>
public readonly record struct SlimeSortSetting(ESlimeSortingType Type, ESlimeSortingOrder Order)
{
    public static readonly SlimeSortSetting Default = new(ESlimeSortingType.Rarity, ESlimeSortingOrder.Ascending);
}
