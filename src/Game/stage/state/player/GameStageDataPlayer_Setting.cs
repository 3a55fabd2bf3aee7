namespace SlimeFarm;

/// <summary>The options of this farm, and the keys that quit the game wherever the player is.</summary>
public sealed class GameStageDataPlayer_Setting : IDisposable
{
    const string QuickQuitKeysKey = "QuickQuitKeys";
    const int DefaultUISize = 3;

    IDisposable? _quitKeys;
    bool _areQuitKeysResting;
    int _targetFrameRate = 60;

    /// <summary>Held together they quit. They belong to the device: all farms share them.</summary>
    public static List<Key> QuickQuitKeys { get; } = [Key.LeftAlt, Key.BackQuote];

    public OptionWindowSystem WindowSystem { get; set; } = new();

    public int Language { get; set; } = (int)ELanguage.English;

    public float MasterVolume { get; set; } = 1;

    public float BGMVolume { get; set; } = 1;

    public float SFXVolume { get; set; } = 1;

    public float UIVolume { get; set; } = 1;

    public float VoiceVolume { get; set; } = 1;

    public bool ShowBackgrounds { get; set; } = true;

    public bool ShowSlimes { get; set; } = true;

    public bool ShowBuildings { get; set; } = true;

    public bool ShowDusts { get; set; } = true;

    public bool ShowGems { get; set; } = true;

    public bool ShowFoods { get; set; } = true;

    public bool ShowDecos { get; set; } = true;

    public bool ShowHUD { get; set; } = true;

    public int VSyncCount { get; set; }

    public bool FrameLow { get; set; }

    public bool FrameMedium { get; set; }

    public bool FrameHigh { get; set; } = true;

    public int UISize { get; set; } = DefaultUISize;

    public bool PowerSaving { get; set; }

    public float MouseRDragScrollSpeed { get; set; } = 0.5f;

    public float MouseEdgeScrollSpeed { get; set; } = 0.5f;

    /// <summary>The title's settings were taken over: from then on the farm has its own.</summary>
    public bool IsInited { get; set; }

    public void Initialize()
    {
        Language = GameTitleSettingData.TitleSetting_Language;
        LoadQuickQuitKeysFromPreferences();
    }

    /// <summary>After every load: the language is always the device's, and nothing stays hidden.</summary>
    public void Setup()
    {
        if (!IsInited)
            TakeOverTitleSettings();
        Language = GameTitleSettingData.TitleSetting_Language;
        ShowBackgrounds = ShowSlimes = ShowBuildings = ShowDusts = ShowGems = ShowFoods = ShowDecos = ShowHUD = true;
        SetupTargetFrame();
        Services.Get<IWindow>().SetAlwaysOnTop(WindowSystem.IsAlwaysTop);
        LoadQuickQuitKeysFromPreferences(); // else they would be the usual ones again after every start
        SetupQuitKeysEvent();
    }

    /// <summary>Tells the window how many pictures a second the player wants; without a choice their number stays.</summary>
    public void SetupTargetFrame()
    {
        _targetFrameRate = FrameHigh ? 120 : FrameMedium ? 60 : FrameLow ? 30 : _targetFrameRate;
        Services.Get<IWindow>().SetFrameRate(_targetFrameRate, VSyncCount > 0);
    }

    /// <summary>Once for each time that the keys come together, however long they are held; never while a name is typed.</summary>
    public void SetupQuitKeysEvent()
    {
        Dispose();
        _quitKeys = FrameLoop.EveryFrame.Subscribe(_ =>
        {
            if (!_areQuitKeysResting && !Ui.IsTyping && QuickQuitKeys.Exists(Input.WentDown) && QuickQuitKeys.TrueForAll(Input.IsHeld))
                OnQuitKeysPressed();
        });
    }

    /// <summary>While the player chooses new keys, the old ones must not quit.</summary>
    public void RestQuitKeys(bool isResting) => _areQuitKeysResting = isResting;

    /// <summary>Names that are no keys are skipped; without an entry the keys stay as they are.</summary>
    public void LoadQuickQuitKeysFromPreferences()
    {
        var names = Services.Get<Preferences>().GetText(QuickQuitKeysKey);
        if (names.Length == 0)
            return;
        QuickQuitKeys.Clear();
        foreach (var name in names.Split(',', StringSplitOptions.TrimEntries))
        {
            if (Enum.TryParse<Key>(name, out var key) && key.ToString() == name)
                QuickQuitKeys.Add(key);
        }
    }

    public void SaveQuickQuitKeysToPreferences()
    {
        Services.Get<Preferences>().Set(QuickQuitKeysKey, string.Join(',', QuickQuitKeys));
        Services.Get<Preferences>().Save();
    }

    /// <summary>However fast the player wants to be gone, the farm is saved first.</summary>
    public void OnQuitKeysPressed() => Services.Get<IApplication>().RequestQuit();

    public void Dispose() => _quitKeys?.Dispose();

    void TakeOverTitleSettings()
    {
        IsInited = true;
        GameTitleSettingData.Load();
        MasterVolume = GameTitleSettingData.TitleSetting_MasterVolume;
        BGMVolume = GameTitleSettingData.TitleSetting_BGMVolume;
        SFXVolume = GameTitleSettingData.TitleSetting_SFXVolume;
        UIVolume = GameTitleSettingData.TitleSetting_UIVolume;
        UISize = DefaultUISize;
        WindowSystem.PixelPerUnit = GameTitleSettingData.TitleSetting_PPU;
    }
}
