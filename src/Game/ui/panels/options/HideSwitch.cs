namespace SlimeFarm;

/// <summary>The lines that hide one kind of thing on the farm each: such a switch is on while the thing is not shown.</summary>
public static class HideSwitch
{
    public static SettingSwitch ForDust() => Of("Dusts", static s => s.ShowDusts, static (s, show) => s.ShowDusts = show);

    public static SettingSwitch[] ForAllButDust() =>
    [
        Of("Backgrounds", static s => s.ShowBackgrounds, static (s, show) => s.ShowBackgrounds = show),
        Of("Buildings", static s => s.ShowBuildings, static (s, show) => s.ShowBuildings = show),
        Of("Slimes", static s => s.ShowSlimes, static (s, show) => s.ShowSlimes = show),
        Of("Gems", static s => s.ShowGems, static (s, show) => s.ShowGems = show),
        Of("Foods", static s => s.ShowFoods, static (s, show) => s.ShowFoods = show),
        Of("Decos", static s => s.ShowDecos, static (s, show) => s.ShowDecos = show),
        Of("HUD", static s => s.ShowHUD, static (s, show) => s.ShowHUD = show),
    ];

    static SettingSwitch Of(
        string things, Func<GameStageDataPlayer_Setting, bool> isShown, Action<GameStageDataPlayer_Setting, bool> show) =>
        new("Hide" + things, setting => !isShown(setting), (setting, isHidden) =>
        {
            show(setting, !isHidden);
            UIMessageBroker.Publish(new UIMsgSettingGameOptionChanged());
        });
}
