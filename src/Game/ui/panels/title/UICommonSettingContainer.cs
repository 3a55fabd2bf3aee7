namespace SlimeFarm;

/// <summary>The options of the farm that is played, with the ways out of it below. Every change counts at once.</summary>
public sealed class UICommonSettingContainer : UIComponentBase
{
    const float LabelWidth = 210, LineHeight = 68;

    readonly UISizeStepper _uiSize = new();
    readonly Switch _showDusts = new() { Name = "Dust" };
    readonly SliderBar _sliderSoundAll = new() { Name = "Everything", Grow = 1 };
    readonly SliderBar _sliderSoundBG = new() { Name = "Music", Grow = 1 };
    readonly SliderBar _sliderSoundSFX = new() { Name = "Effects", Grow = 1 };
    readonly TabBar _frameRate = new("30", "60", "120");
    readonly Switch _vSync = new() { Name = "VSync" };
    readonly Switch _powerSaving = new() { Name = "PowerSaving" };
    readonly Switch _topmost = new() { Name = "AlwaysOnTop" };
    readonly TabBar _monitors = new();
    readonly Row _monitorLine;
    readonly JellyButton _buttonSaveFolder = new() { Name = "SaveFolder", Sides = 20 };
    readonly JellyButton _buttonBackupFolder = new() { Name = "BackupFolder", Sides = 20 };
    readonly JellyButton _buttonHelp = new(icon: "UI/help") { Name = "Help", Sides = 20 };
    readonly JellyButton _buttonStatistics = new(icon: "UI/ranking") { Name = "Statistics", Sides = 20 };
    readonly JellyButton _buttonSupport = new() { Name = "Support", Sides = 20 };
    readonly JellyButton _buttonSkipLessons = new() { Name = "SkipLessons", Anchors = Anchors.BottomLeft, Sides = 20, Height = 64 };
    readonly JellyButton _buttonSave = new() { Name = "Save", Color = JellyColor.Leaf, MinWidth = 200, Height = 64 };
    readonly JellyButton _buttonTitle = new() { Name = "ToTheTitle", MinWidth = 200, Height = 64 };
    readonly JellyButton _buttonAppQuit = new() { Name = "QuitGame", MinWidth = 200, Height = 64 };

    public UICommonSettingContainer()
    {
        _monitorLine = Line("Options.Monitor", _monitors);
        var groups = new Row
        {
            Spacing = 64, Padding = new Edges(0, 0, 8, 12),
            Children =
            {
                Group(
                    Title("Options.Game"), Line("Options.Language", new LanguageTabs()), Line("Options.InterfaceSize", _uiSize),
                    Line("Options.Dust", _showDusts),
                    new Row
                    {
                        Height = LineHeight, Spacing = Theme.ButtonGap, Align = Align.Center,
                        Children = { _buttonHelp, _buttonStatistics, _buttonSupport },
                    },
                    Gap(), Title("Options.Sound"), Line("Options.Everything", _sliderSoundAll),
                    Line("Options.Music", _sliderSoundBG), Line("Options.Effects", _sliderSoundSFX)),
                Group(
                    Title("Options.Picture"), Line("Options.FrameRate", _frameRate), Line("Options.VerticalSync", _vSync),
                    Line("Options.PowerSaving", _powerSaving), Line("Options.AlwaysOnTop", _topmost), _monitorLine,
                    Gap(), Title("Options.Other"), Line("Options.QuickQuitKeys", new QuickQuitKeysButton()),
                    Line("Options.Folders", new Row { Spacing = Theme.ButtonGap, Children = { _buttonSaveFolder, _buttonBackupFolder } })),
            },
        };
        Children.Add(new ScrollPane(groups, endsInside: true) { Anchors = Anchors.Fill, Margin = new Edges(0, 0, -36, 76) });
        Children.Add(new Row
        {
            Anchors = Anchors.BottomRight, Spacing = Theme.ButtonGap, Children = { _buttonAppQuit, _buttonTitle, _buttonSave },
        });
        Children.Add(_buttonSkipLessons);
        BindOptions();
        _buttonHelp.Clicked = () => Ctx?.UI.ShowHelp();
        _buttonStatistics.Clicked = new BM_UIPanelOpen(EUIPanel.FarmHouseStaticstics).Invoke;
        _buttonSupport.Clicked = () => Ctx?.UI.ShowSupport();
        _buttonSaveFolder.Clicked = static () => OpenFolder(StageSaveLoadManager.SaveFolderAbsolutePath);
        _buttonBackupFolder.Clicked = static () => OpenFolder(StageSaveLoadManager.LocalBackupRootPath);
        _buttonSkipLessons.Clicked = static () => UIMessageBroker.Publish(new UIMsgSkipLessons());
        _buttonSave.Clicked = static () => UIMessageBroker.Publish(new UIMsgSaveGame());
        _buttonTitle.Clicked = static () => UIMessageBroker.Publish(new UIMsgGoToTitle());
        _buttonAppQuit.Clicked = new BM_AppQuit().Invoke;
    }

    public override void Refresh(GameStage currentStage)
    {
        var setting = currentStage.Data.Player.Context.Setting;
        _buttonSkipLessons.Visible = !currentStage.Data.Player.Context.Tutorial.IsCompleteAll();
        _uiSize.Set(setting.UISize);
        _showDusts.SetSilently(setting.ShowDusts);
        _sliderSoundAll.SetSilently(setting.MasterVolume);
        _sliderSoundBG.SetSilently(setting.BGMVolume);
        _sliderSoundSFX.SetSilently(setting.SFXVolume);
        _frameRate.Tabs[setting.FrameHigh ? 2 : setting.FrameMedium ? 1 : 0].SetSilently(true);
        _vSync.SetSilently(setting.VSyncCount > 0);
        _powerSaving.SetSilently(setting.PowerSaving);
        _topmost.SetSilently(setting.WindowSystem.IsAlwaysTop);
        ShowMonitors(Services.Get<ManagerWindow>());
    }

    public override void Refresh()
    {
        _buttonSupport.Visible = UIPanelFarmHouseSupportView.HasAddresses;
        _buttonHelp.Label = GameLocalization.Get("Panel", "FarmHouse.Help");
        _buttonStatistics.Label = GameLocalization.Get("Panel", "FarmHouse.Statistics");
        _buttonSupport.Label = GameLocalization.Get("Panel", "FarmHouse.Support");
        _buttonSaveFolder.Label = GameLocalization.Get("Panel", "Options.SaveFolder");
        _buttonBackupFolder.Label = GameLocalization.Get("Panel", "Options.BackupFolder");
        _buttonSkipLessons.Label = GameLocalization.Get("Panel", "Options.SkipLessons");
        _buttonSave.Label = GameLocalization.Get("Panel", "Options.Save");
        _buttonTitle.Label = GameLocalization.Get("Panel", "Options.ToTheTitle");
        _buttonAppQuit.Label = GameLocalization.Get("Panel", "Options.Quit");
    }

    void BindOptions()
    {
        var window = Services.Get<ManagerWindow>();
        _sliderSoundAll.Changed = static volume => Send(BM_ChangeSetting.ECommandType.MasterVolume, volume);
        _sliderSoundBG.Changed = static volume => Send(BM_ChangeSetting.ECommandType.BGMVolume, volume);
        _sliderSoundSFX.Changed = static volume => Send(BM_ChangeSetting.ECommandType.SFXVolume, volume);
        _showDusts.Changed = isOn => Change(setting => setting.ShowDusts = isOn);
        _frameRate.Changed = index => Change(setting =>
        {
            (setting.FrameLow, setting.FrameMedium, setting.FrameHigh) = (index == 0, index == 1, index == 2);
            setting.SetupTargetFrame();
        });
        _vSync.Changed = isOn => Change(setting =>
        {
            setting.VSyncCount = isOn ? 1 : 0;
            setting.SetupTargetFrame();
        });
        _powerSaving.Changed = isOn => Change(setting => setting.PowerSaving = isOn);
        _topmost.Changed = isOn =>
        {
            window.SetTopmost(isOn);
            Change(setting => setting.WindowSystem.IsAlwaysTop = isOn);
        };
        _monitors.Changed = index =>
        {
            window.SetMonitor(index);
            GameTitleSettingData.TitleSetting_MonitorIndex = index;
            GameTitleSettingData.Save();
        };
    }

    /// <summary>The player may have plugged one in or out.</summary>
    void ShowMonitors(ManagerWindow window)
    {
        var count = window.GetMonitorCount();
        _monitorLine.Visible = count > 1;
        _monitors.ShowNumbers(count, window.GetCurrentMonitorIndex());
    }

    /// <summary>Before the first backup there is no folder for it.</summary>
    static void OpenFolder(string path)
    {
        Services.Get<IFiles>().CreateFolder(path);
        Services.Get<IWindow>().Open(path);
    }

    static void Send(BM_ChangeSetting.ECommandType command, float volume) => UIMessageBroker.Publish(new BM_ChangeSetting(command, volume));

    void Change(Action<GameStageDataPlayer_Setting> change)
    {
        if (CurrentStage is { } stage)
            change(stage.Data.Player.Context.Setting);
    }

    static Column Group(params Control[] lines) =>
        new Column { Grow = 1, Align = Align.Stretch }.With(group => Array.ForEach(lines, line => group.Add(line)));

    static PanelText Title(string key) => new(key, Theme.Name) { Height = 50 };

    static Control Gap() => new() { Height = 24 };

    static Row Line(string label, Control control) => new()
    {
        Height = LineHeight, Spacing = 16, Align = Align.Center,
        Children = { new PanelText(label, Theme.Notice, Theme.SoftInk) { Width = LabelWidth }, control },
    };
}
