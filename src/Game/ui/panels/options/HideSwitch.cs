namespace SlimeFarm;

/// <summary>The line that hides one kind of thing on the farm: its switch is on while the thing is not shown.</summary>
public sealed class HideSwitch : UIComponentBase
{
    readonly Switch _isHidden;
    readonly Func<GameStageDataPlayer_Setting, bool> _isShown;

    HideSwitch(string things, Func<GameStageDataPlayer_Setting, bool> isShown, Action<GameStageDataPlayer_Setting, bool> show)
    {
        _isShown = isShown;
        _isHidden = new Switch { Name = "Hide" + things };
        Add(OptionLines.Line("Options.Hide" + things, _isHidden));
        _isHidden.Changed = isOn =>
        {
            if (CurrentStage is not { } stage)
                return;
            show(stage.Data.Player.Context.Setting, !isOn);
            UIMessageBroker.Publish(new UIMsgSettingGameOptionChanged());
        };
    }

    public static HideSwitch ForDust() => new("Dusts", static s => s.ShowDusts, static (s, show) => s.ShowDusts = show);

    public static HideSwitch[] ForAllButDust() =>
    [
        new("Backgrounds", static s => s.ShowBackgrounds, static (s, show) => s.ShowBackgrounds = show),
        new("Buildings", static s => s.ShowBuildings, static (s, show) => s.ShowBuildings = show),
        new("Slimes", static s => s.ShowSlimes, static (s, show) => s.ShowSlimes = show),
        new("Gems", static s => s.ShowGems, static (s, show) => s.ShowGems = show),
        new("Foods", static s => s.ShowFoods, static (s, show) => s.ShowFoods = show),
        new("Decos", static s => s.ShowDecos, static (s, show) => s.ShowDecos = show),
        new("HUD", static s => s.ShowHUD, static (s, show) => s.ShowHUD = show),
    ];

    public override void Refresh(GameStage currentStage)
    {
        _isHidden.SetSilently(!_isShown(currentStage.Data.Player.Context.Setting));
        _isHidden.Tip = new UIToolTipTrigger("", GameLocalization.GetOrEmpty("Panel", $"Options.{_isHidden.Name}.Tip"));
    }
}
