namespace SlimeFarm;

/// <summary>Keeps the panels' settings of this farm. After a load they are another object: whoever watches them asks again.</summary>
public sealed class GameStageDataForUISetting
{
    public UISettingContext Context { get; private set; } = new();

    public void Initialize() => Context = new UISettingContext();

    public void ApplyLoadedContext(UISettingContext? loaded) => Context = loaded ?? new UISettingContext();

    public void UpdateSlimeSort(ESlimeSortingType type, ESlimeSortingOrder order) =>
        Context.SetSlimeSoringSetting(new SlimeSortSetting(type, order));
}
