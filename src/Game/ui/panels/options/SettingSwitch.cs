namespace SlimeFarm;

/// <summary>
/// The line of a setting of this farm that is on or off. It shows what holds whenever its page is refreshed; every change counts at once.
/// </summary>
public sealed class SettingSwitch : UIComponentBase
{
    readonly Switch _switch;
    readonly Func<GameStageDataPlayer_Setting, bool> _isOn;

    /// <param name="name">Its text is "Options." + name, and what its tooltip says, if anything, "Options." + name + ".Tip".</param>
    /// <param name="isOn">Reads the setting.</param>
    /// <param name="turn">Changes it.</param>
    public SettingSwitch(string name, Func<GameStageDataPlayer_Setting, bool> isOn, Action<GameStageDataPlayer_Setting, bool> turn)
    {
        _isOn = isOn;
        _switch = new Switch { Name = name };
        Add(OptionLines.Line("Options." + name, _switch));
        _switch.Changed = isNowOn =>
        {
            if (CurrentStage is { } stage)
                turn(stage.Data.Player.Context.Setting, isNowOn);
        };
    }

    public override void Refresh(GameStage currentStage)
    {
        _switch.SetSilently(_isOn(currentStage.Data.Player.Context.Setting));
        var tip = GameLocalization.GetOrEmpty("Panel", $"Options.{_switch.Name}.Tip");
        _switch.Tip = tip == "" ? null : new UIToolTipTrigger("", tip);
    }
}
