namespace SlimeFarm;

/// <summary>The gifts that one day offers; the player takes one of them.</summary>
public sealed class Data_DailyGift : Data_ContentBase
{
    public bool IsClaimed { get; set; }

    public List<DailyGiftOptionState> Options { get; set; } = [];

    public int DayIndex { get; set; }

    public void SetClaimComplete() => IsClaimed = true;
}

/// <summary>One gift as it was drawn.</summary>
public sealed class DailyGiftOptionState
{
    public string GiftGroupGuid { get; set; } = "";

    public int Amount { get; set; }

    /// <summary>Empty when no slime comes with it.</summary>
    public string SpecificSlimeGuid { get; set; } = "";

    /// <summary>Empty when no food comes with it.</summary>
    public string SpecificFoodGuid { get; set; } = "";

    public override string ToString() =>
        $"DailyGiftOptionState\nGiftGroupGuid : {GiftGroupGuid}\nAmount = {Amount}\n"
        + $"SpecificSlimeGuid = {SpecificSlimeGuid}\nSpecificFoodGuid = {SpecificFoodGuid}\n";
}
