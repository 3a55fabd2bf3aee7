using R3;
using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests.UI;

/// <summary>The options of a farm and of the title, and the music player behind them.</summary>
[Collection("Loop")]
public sealed class OptionTests : IDisposable
{
    static readonly Key[] UsualKeys = [Key.LeftAlt, Key.BackQuote];

    readonly WholeGame _game = new();

    Player Player => _game.Player;

    static GameStageDataPlayer_Setting Setting => Farms.Current.Data.Player.Context.Setting;

    static Preferences Stored => Services.Get<Preferences>();

    public void Dispose()
    {
        _game.Dispose();
        Mixer.HasSpeakers = false;
        ForgetKeys();
    }

    [Theory]
    [InlineData("Z,Alpha1,Z,LeftShift", "Z,Alpha1,LeftShift", "Z + 1 + Shift")]
    [InlineData("LeftControl,Delete", "LeftControl,Delete", "Ctrl + Delete")]
    [InlineData("Tab,DownArrow,Space", "Tab,DownArrow,Space", "Tab + DownArrow + Space")]
    [InlineData("LeftAlt,Mouse2", "LeftAlt,Mouse2", "Alt + Mouse2")]
    [InlineData("LeftAlt,F4", "", "")]
    [InlineData("LeftControl,RightAlt,Delete", "", "")]
    [InlineData("LeftMeta,Q", "", "")]
    [InlineData("Mouse2", "", "")]
    public void QuickQuitKeysAreKeptUnlessTheSystemOrTheMouseNeedsThem(string pressed, string stored, string label)
    {
        OpenOptions("QuickQuitKeys");
        foreach (var key in pressed.Split(',').Select(Enum.Parse<Key>))
            Hold(key);
        Hold(Key.Return);
        var isRefused = Services.Get<ManagerUI>().IsShow(EUIPanel.MessageBox);
        Player.Wait(0.3f); // he reads why
        if (isRefused)
            Hold(Key.Return);

        Assert.False(Services.Get<ManagerUI>().IsShow(EUIPanel.MessageBox));
        Assert.Equal((stored == "", stored, label), (isRefused, Stored.GetText("QuickQuitKeys"), Find<JellyButton>("QuickQuitKeys").Label));
    }

    [Fact]
    public void TheKeysRestDuringACaptureAndWhileANameIsTypedAndAreThereAfterARestart()
    {
        OpenOptions("QuickQuitKeys");
        Hold(UsualKeys);
        Hold(Key.Escape);
        Click("QuickQuitKeys");
        Hold(Key.Q);
        Hold(Key.Return);
        ForgetKeys();
        Farms.ComeBack(Player);
        var field = Ui.Top.Add(new TextField());
        field.Focus();
        Hold(Key.Q);
        Assert.False(Player.Game.HasEnded);

        field.Remove();
        Player.Wait(0.1f);
        Hold(Key.Q);
        Assert.True(Player.WaitUntil(() => Player.Game.HasEnded));
    }

    [Fact]
    public void OptionsWithoutEffectWorkButAreNotShown()
    {
        OpenOptions();
        List<object> heard = [];
        using var listening = Disposable.Combine(
            UIMessageBroker.Receive<UIMsgSettingGameOptionChanged>().Subscribe(message => heard.Add(message.ModifiedOption)),
            WorldMessageBroker.Receive<ChangeFrameMode>().Subscribe(heard.Add),
            WorldMessageBroker.Receive<ChangeFrameWidth>().Subscribe(heard.Add),
            WorldMessageBroker.Receive<ChangeResolution>().Subscribe(heard.Add));

        foreach (var things in new[] { "Backgrounds", "Buildings", "Slimes", "Gems", "Foods", "Dusts", "Decos", "HUD" })
        {
            var flag = typeof(GameStageDataPlayer_Setting).GetProperty("Show" + things)!;
            Assert.Equal((true, things == "Dusts"), ((bool)flag.GetValue(Setting)!, Find<Switch>("Hide" + things).IsShown));
            Find<Switch>("Hide" + things).IsOn = true;
            Assert.Equal(false, flag.GetValue(Setting));
        }
        Find<Switch>("FrameMode").IsOn = true;
        Find<Slider>("FrameWidth").Value = 99;
        Find<TabBar>("PictureSize").Selected = 3;
        Find<Slider>("EdgeScrollSpeed").Value = 2;
        Find<Slider>("WindowTransparent").Value = 0;

        Assert.False(Find<Switch>("FrameMode").IsShown);
        Assert.Equal(
            [
                .. Enumerable.Repeat<object>(UIMsgSettingGameOptionChanged.EModifiedOption.All, 8), new ChangeFrameMode(true),
                new ChangeFrameWidth(16), new ChangeResolution(3), UIMsgSettingGameOptionChanged.EModifiedOption.ScrollSensitivity,
            ],
            heard);
        Assert.Equal((1, 0.5f, 0.05f), (Setting.MouseEdgeScrollSpeed, Setting.MouseRDragScrollSpeed, Setting.WindowSystem.Transparent));
    }

    [Fact]
    public void AFarmTakesLanguageAndMonitorForTheWholeDevice()
    {
        Player.Window.MonitorCount = 2;
        OpenOptions("Monitor2");
        new BM_SettingChangeLanguage(ELanguage.Korean).Invoke();

        Assert.Equal((1, 1), (Player.Window.CurrentMonitor, Stored.GetInt("TitleSetting_MonitorIndex", 0)));
        Assert.Equal((false, true), (Find<Tab>("Monitor1").IsOn, Find<Tab>("Monitor2").IsOn));
        Assert.All(
            [Setting.Language, Stored.GetInt("TitleSetting_Language", 0), (int)GameLocalization.Locale],
            static language => Assert.Equal((int)ELanguage.Korean, language));
    }

    [Theory]
    [InlineData("Ok", 0.25f)]
    [InlineData("Cancel", 1)]
    [InlineData("Close", 1)]
    public void TheTitlesVolumeIsHeardAtOnceAndKeptByOkAlone(string wayOut, float kept)
    {
        Player.Wait(1);
        Click("Options");
        Find<Slider>("Everything").Value = 0.25f;
        Assert.Equal(0.25f, Mixer.Master);
        Assert.Null(Ui.Find("SaveAndQuit"));

        Click(wayOut);
        Assert.Equal((kept, kept), (Mixer.Master, Stored.GetFloat("TitleSetting_MasterVolume", 1)));
    }

    [Fact]
    public void AFarmTakesItsOwnOptionsWithItWhenItIsLeft()
    {
        OpenOptions();
        Find<Slider>("Everything").Value = 0;
        (Setting.FrameHigh, Setting.FrameLow, Setting.WindowSystem.IsAlwaysTop) = (false, true, true);
        Farms.ComeBack(Player);
        Assert.Equal((0f, 30, true), (Mixer.Master, Player.Window.FrameRate, Player.Window.IsOnTop));

        Farms.Leave(Player);
        Assert.Equal((1f, 60, false), (Mixer.Master, Player.Window.FrameRate, Player.Window.IsOnTop));
    }

    [Fact]
    public void OnAFarmTheTitlesOptionsSpeakToTheFarm()
    {
        Services.Get<MasterData>().DefaultPlayerData.DiscodeURL = "chat";
        _game.BeginFarm().UI.TogglePanel(EUIPanel.TitleSetting);
        Player.Wait(0.5f);
        Find<Slider>("Everything").Value = 0.25f;
        Click("Support", "Cancel");

        Assert.Equal((0.25f, 0.25f), (Mixer.Master, Setting.MasterVolume));
        Assert.Equal(["chat"], Player.Window.Opened);
    }

    [Fact]
    public void TheMusicPlayerRepeatsOneTuneStepsOnceAtATimeAndStaysPausedAtNight()
    {
        Mixer.HasSpeakers = true; // or no tune would have to be played into memory first
        var music = Services.Get<ManagerSound>().MusicPlayer;
        OpenOptions("MusicPlayer");
        Worker.IsInline = false;
        Click("RepeatRoundAndBusy");
        AwaitTune("RoundAndBusy");
        Click("RepeatCarrotWaltz");
        AwaitTune("CarrotWaltz");
        Assert.Equal(("CarrotWaltz", false), (music.LoopBGMData!.name, Find<Toggle>("RepeatRoundAndBusy").IsOn));
        Click("RepeatCarrotWaltz");
        Assert.Null(music.LoopBGMData);

        var section = Ui.EnumerateVisible().OfType<UICommonBGMPlayer>().Single();
        section.OnClick_Prev();
        section.OnClick_Prev();
        AwaitTune("RoundAndBusy");

        Click("Pause");
        Assert.True(music.SetNight(true).IsCompleted);
        Assert.Equal((true, "RoundAndBusy", null), (music.IsPaused, music.CurrentBGM!.name, Ui.Find("Pause")));
        Click("Resume");
        Assert.True(music.IsPlaying);
    }

    [Fact]
    public void ABookmarkScrollsToItsSectionAndIsLitWhileHalfOfItIsInView()
    {
        UIScrollBookmarkItem[] sections = [new() { Height = 150 }, new() { Height = 100 }, new() { Height = 900 }];
        var tabs = Array.ConvertAll(sections, static section => new UIBookmarkToggle("", section));
        var page = new Column { Children = { sections[0], sections[1], sections[2] } };
        var area = Ui.Top.Add(new ScrollArea(page) { Size = new Vector2(200) });
        Player.Wait(0.5f);
        Assert.Equal([true, true, false], tabs.Select(static tab => tab.IsOn));

        tabs[2].IsOn = true;
        Player.Wait(0.5f);
        Assert.Equal(250, area.Shift.Y);
        Assert.Equal([false, false, true], tabs.Select(static tab => tab.IsOn));
    }

    static void ForgetKeys()
    {
        GameStageDataPlayer_Setting.QuickQuitKeys.Clear();
        GameStageDataPlayer_Setting.QuickQuitKeys.AddRange(UsualKeys);
    }

    /// <summary>In the foremost panel that has it, shown or not.</summary>
    static T Find<T>(string name) where T : Control =>
        Ui.Main.Children.Where(static view => view.Visible).SelectMany(Below).OfType<T>().Last(control => control.Name == name);

    static IEnumerable<Control> Below(Control control) => control.Children.SelectMany(Below).Prepend(control);

    /// <summary>A tune is made on another thread.</summary>
    void AwaitTune(string name)
    {
        OtherThreads.Await(static () => Ui.Find("NextTune") is { IsEnabled: true, IsTouchable: true }, () => Player.Step());
        Assert.True(Find<Card>("Play" + name).IsSelected);
    }

    void OpenOptions(params ReadOnlySpan<string> clicks)
    {
        _game.BeginFarm();
        Click(["Hud.Options", .. clicks]);
    }

    void Click(params ReadOnlySpan<string> names)
    {
        foreach (var name in names)
        {
            Player.Click(Places.Find(name));
            Player.Wait(0.5f);
        }
    }

    void Hold(params Key[] keys)
    {
        foreach (var down in new[] { true, false })
        {
            foreach (var key in keys)
            {
                if (key == Key.Mouse2)
                    Input.FeedButton(PointerButton.Middle, down);
                else
                    Input.FeedKey(key, down);
            }
            Player.Wait(0.25f);
        }
    }
}
