namespace SlimeFarm;

/// <summary>How the player likes to see the panels of this farm.</summary>
public sealed class UISettingContext
{
    public GameData<SlimeSortSetting> SlimeSort { get; } = new(SlimeSortSetting.Default);

    /// <summary>How many dishes one order asks for.</summary>
    public GameData<int> RestaurantMultipleRequest { get; } = new(1);

    public void SetSlimeSoringSetting(SlimeSortSetting setting) => SlimeSort.Value = setting;

    public void SetRestaurantMultipleRequest(int value) => RestaurantMultipleRequest.Value = value;
}
