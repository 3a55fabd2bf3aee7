using static SlimeFarm.OptionLines;

namespace SlimeFarm;

/// <summary>The options of the farm that is played, with the ways out of it below. Every change counts at once.</summary>
public sealed class UICommonSettingContainer : UIComponentBase
{
    readonly TabBar _uiSize = new("40", "60", "80", "100", "120");
    readonly SliderBar _sliderSoundAll = new() { Name = "Everything", Grow = 1 };
    readonly SliderBar _sliderSoundBG = new() { Name = "Music", Grow = 1 };
    readonly SliderBar _sliderSoundSFX = new() { Name = "Effects", Grow = 1 };
    readonly TabBar _frameRate = new("30", "60", "120");
    readonly QuickQuitKeysButton _quickQuitKeys = new() { Name = "QuickQuitKeys" };
    readonly JellyButton _buttonHelp = new(icon: "UI/help") { Name = "Help", Sides = 16 };
    readonly JellyButton _buttonStatistics = new(icon: "UI/ranking") { Name = "Statistics", Sides = 16 };
    readonly JellyButton _buttonMusic = new(icon: "UI/music") { Name = "MusicPlayer", Sides = 16 };
    readonly JellyButton _buttonSupport = new() { Name = "Support", Sides = 20, OwnAlign = Align.Start };
    readonly JellyButton _buttonSkipLessons = new() { Name = "SkipLessons", Anchors = Anchors.BottomLeft, Sides = 20, Height = 64 };
    readonly JellyButton _buttonSave = new() { Name = "Save", Color = JellyColor.Leaf, MinWidth = 200, Height = 64 };
    readonly JellyButton _buttonTitle = new() { Name = "ToTheTitle", MinWidth = 200, Height = 64 };
    readonly JellyButton _buttonAppQuit = new() { Name = "QuitGame", MinWidth = 200, Height = 64 };

    public UICommonSettingContainer()
    {
        var groups = new Row
        {
            Spacing = 64, Padding = new Edges(0, 0, 8, 12),
            Children =
            {
                Group(
                    Heading("Options.Game"), Line("Options.Language", new LanguageTabs(ChangeLanguage)),
                    Line("Options.InterfaceSize"), Line(_uiSize), Dormant(Group(HideSwitch.ForAllButDust())),
                    Line(_buttonHelp, _buttonStatistics, _buttonMusic).With(static line => line.Spacing = 12),
                    Gap(), Heading("Options.Sound"), Line("Options.Everything", _sliderSoundAll),
                    Line("Options.Music", _sliderSoundBG), Line("Options.Effects", _sliderSoundSFX)),
                Group(
                    Heading("Options.Picture"), Line("Options.FrameRate", _frameRate),
                    new SettingSwitch("VerticalSync", static s => s.VSyncCount > 0, SetVerticalSync),
                    new SettingSwitch("PowerSaving", static s => s.PowerSaving, static (s, isOn) => s.PowerSaving = isOn),
                    new SettingSwitch("AlwaysOnTop", static s => s.WindowSystem.IsAlwaysTop, SetTopmost),
                    new UICommonPopupMonitorSelector(), Dormant(new DesktopFrameOptions()),
                    Gap(), Heading("Options.Other"), HideSwitch.ForDust(), Line("Options.Folders", new FolderButtons()),
                    Line("Options.QuickQuitKeys", _quickQuitKeys), _quickQuitKeys.Hint, _buttonSupport),
            },
        };
        Children.Add(new ScrollPane(groups) { Anchors = Anchors.Fill, Margin = new Edges(0, 0, -36, 76) });
        Children.Add(new Row
        {
            Anchors = Anchors.BottomRight, Spacing = Theme.ButtonGap, Children = { _buttonAppQuit, _buttonTitle, _buttonSave },
        });
        Children.Add(_buttonSkipLessons);
        BindVolumes();
        _uiSize.Changed = static index => UIMessageBroker.Publish(new UIMsgUISizeChanged(index, true));
        _frameRate.Changed = index => Change(setting =>
        {
            (setting.FrameLow, setting.FrameMedium, setting.FrameHigh) = (index == 0, index == 1, index == 2);
            setting.SetupTargetFrame();
        });
        _buttonHelp.Clicked = () => Ctx?.UI.ShowHelp();
        _buttonStatistics.Clicked = new BM_UIPanelOpen(EUIPanel.FarmHouseStaticstics).Invoke;
        _buttonMusic.Clicked = () => Ctx?.UI.TogglePanel(EUIPanel.MusicPlayer);
        _buttonSupport.Clicked = () => Ctx?.UI.ShowSupport();
        _buttonSkipLessons.Clicked = static () => UIMessageBroker.Publish(new UIMsgSkipLessons());
        _buttonSave.Clicked = () => WhileLocked(static () => UIMessageBroker.Publish(new UIMsgSaveGame()));
        _buttonTitle.Clicked = static () => UIMessageBroker.Publish(new UIMsgGoToTitle());
        _buttonAppQuit.Clicked = () => WhileLocked(new BM_AppQuit().Invoke);
    }

    /// <summary>Moves the game on to the next monitor, if the player agrees.</summary>
    public async Task OnClick_ChangeMonitor()
    {
        if (Ctx is { } ctx && await ctx.UI.ShowOkCancelMessage(GameLocalization.GetDefault("SettingChangeMonitor")))
            Services.Get<ManagerWindow>().ChangeMonitor();
    }

    public override void Refresh(GameStage currentStage)
    {
        var setting = currentStage.Data.Player.Context.Setting;
        _buttonSkipLessons.Visible = !currentStage.Data.Player.Context.Tutorial.IsCompleteAll();
        for (var i = 0; i < _uiSize.Tabs.Count; i++)
            _uiSize.Tabs[i].SetSilently(i == setting.UISize);
        _sliderSoundAll.SetSilently(setting.MasterVolume);
        _sliderSoundBG.SetSilently(setting.BGMVolume);
        _sliderSoundSFX.SetSilently(setting.SFXVolume);
        _frameRate.Tabs[0].SetSilently(setting.FrameLow);
        _frameRate.Tabs[1].SetSilently(setting.FrameMedium);
        _frameRate.Tabs[2].SetSilently(setting.FrameHigh);
    }

    public override void Refresh()
    {
        _buttonSupport.Visible = UIPanelFarmHouseSupportView.HasAddresses;
        _buttonHelp.Label = GameLocalization.Get("Panel", "FarmHouse.Help");
        _buttonStatistics.Label = GameLocalization.Get("Panel", "FarmHouse.Statistics");
        _buttonMusic.Label = GameLocalization.Get("Panel", "Music.Title");
        _buttonSupport.Label = GameLocalization.Get("Panel", "FarmHouse.Support");
        _buttonSkipLessons.Label = GameLocalization.Get("Panel", "Options.SkipLessons");
        _buttonSave.Label = GameLocalization.Get("Panel", "Options.Save");
        _buttonTitle.Label = GameLocalization.Get("Panel", "Options.ToTheTitle");
        _buttonAppQuit.Label = GameLocalization.Get("Panel", "Options.Quit");
    }

    static void SetVerticalSync(GameStageDataPlayer_Setting setting, bool isOn)
    {
        setting.VSyncCount = isOn ? 1 : 0;
        setting.SetupTargetFrame();
    }

    static void SetTopmost(GameStageDataPlayer_Setting setting, bool isOn) =>
        Services.Get<ManagerWindow>().SetTopmost(setting.WindowSystem.IsAlwaysTop = isOn);

    void BindVolumes()
    {
        var sound = Services.Get<ManagerSound>();
        _sliderSoundAll.Changed = volume => Change(setting => sound.SetMasterVolume(setting.MasterVolume = volume));
        _sliderSoundBG.Changed = volume =>
        {
            sound.SetBGMVolume(volume);
            Change(setting => setting.BGMVolume = volume);
        };
        _sliderSoundSFX.Changed = volume =>
        {
            sound.SetSFXVolume(volume);
            sound.SetUIVolume(volume);
            Change(setting => setting.SFXVolume = setting.UIVolume = volume);
        };
    }

    void ChangeLanguage(ELanguage language) => Change(setting =>
    {
        if (setting.Language == (int)language && GameLocalization.Locale == language)
            return;
        setting.Language = (int)language;
        LanguageTabs.Change(language);
    });

    void WhileLocked(Action work)
    {
        Enabled = false;
        try
        {
            work();
        }
        finally
        {
            Enabled = true;
        }
    }

    void Change(Action<GameStageDataPlayer_Setting> change)
    {
        if (CurrentStage is { } stage)
            change(stage.Data.Player.Context.Setting);
    }
}
