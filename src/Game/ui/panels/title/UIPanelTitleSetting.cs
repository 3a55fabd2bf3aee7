namespace SlimeFarm;

/// <summary>The options of the device: language and volumes.</summary>
public sealed class UIPanelTitleSettingView : UIViewBase
{
    const float LabelWidth = 190;

    public UIPanelTitleSettingView()
    {
        Children.Insert(0, new UIComponentDimForMobilePanel { Clicked = () => Closed() });
        Body.Add(new MilkPanel(icon: "UI/settings")
        {
            TitleKey = "Title.Options", Anchors = Anchors.Center, Size = new Vector2(900, 620), Closed = () => Closed(),
            Children =
            {
                new Column
                {
                    Anchors = Anchors.Fill, Margin = new Edges(56, 150, 56, 40), Spacing = 34, Align = Align.Stretch,
                    Children =
                    {
                        Line("Options.Language", new LanguageTabs()),
                        Line("Options.Everything", SliderSoundAll),
                        Line("Options.Music", SliderSoundBG),
                        Line("Options.Effects", SliderSoundSFX),
                        new Control { Grow = 1 },
                        new Row { OwnAlign = Align.End, Spacing = Theme.ButtonGap, Children = { Button_Cancel, Button_OK } },
                    },
                },
            },
        });
    }

    /// <summary>The way out without keeping anything.</summary>
    public Action Closed { get; set; } = () => { };

    public SliderBar SliderSoundAll { get; } = new() { Name = "Everything", Grow = 1 };

    public SliderBar SliderSoundBG { get; } = new() { Name = "Music", Grow = 1 };

    public SliderBar SliderSoundSFX { get; } = new() { Name = "Effects", Grow = 1 };

    public JellyButton Button_OK { get; } = new() { Name = "Ok", Color = JellyColor.Leaf, MinWidth = 170, Height = 64 };

    public JellyButton Button_Cancel { get; } = new() { Name = "Cancel", MinWidth = 170, Height = 64 };

    protected override void OnRefresh()
    {
        Button_OK.Label = GameLocalization.GetDefault("ok");
        Button_Cancel.Label = GameLocalization.GetDefault("cancel");
    }

    static Row Line(string label, Control control) => new()
    {
        Spacing = 24, Align = Align.Center,
        Children = { new PanelText(label, Theme.Notice) { Width = LabelWidth }, control },
    };
}

/// <summary>Lets the player hear and see each change at once; only OK keeps the volumes.</summary>
public sealed class UIPanelTitleSettingPresenter : UIPresenterBase<UIPanelTitleSettingView>
{
    public UIPanelTitleSettingPresenter()
    {
        View.SliderSoundAll.Changed = volume => Hear(() => GameTitleSettingData.TitleSetting_MasterVolume = volume);
        View.SliderSoundBG.Changed = volume => Hear(() => GameTitleSettingData.TitleSetting_BGMVolume = volume);
        View.SliderSoundSFX.Changed = volume => Hear(() =>
            GameTitleSettingData.TitleSetting_SFXVolume = GameTitleSettingData.TitleSetting_UIVolume = volume);
        View.Button_OK.Clicked = Keep;
        View.Button_Cancel.Clicked = View.Closed = View.HideNormal;
    }

    protected override void OnShow()
    {
        GameTitleSettingData.Load();
        View.SliderSoundAll.SetSilently(GameTitleSettingData.TitleSetting_MasterVolume);
        View.SliderSoundBG.SetSilently(GameTitleSettingData.TitleSetting_BGMVolume);
        View.SliderSoundSFX.SetSilently(GameTitleSettingData.TitleSetting_SFXVolume);
    }

    /// <summary>Without OK everything sounds again as it did before.</summary>
    protected override void OnHide() => Hear(GameTitleSettingData.Load);

    static void Hear(Action change)
    {
        change();
        Managers.Sound.SetAllVolumes(
            GameTitleSettingData.TitleSetting_MasterVolume,
            GameTitleSettingData.TitleSetting_BGMVolume,
            GameTitleSettingData.TitleSetting_SFXVolume,
            GameTitleSettingData.TitleSetting_UIVolume,
            GameTitleSettingData.TitleSetting_SFXVolume);
    }

    void Keep()
    {
        GameTitleSettingData.Save();
        View.Hide();
    }
}
