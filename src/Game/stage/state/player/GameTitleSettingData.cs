namespace SlimeFarm;

/// <summary>Settings of the device rather than of a farm: they are needed before any farm is loaded.</summary>
public static class GameTitleSettingData
{
    public static int TitleSetting_PPU { get; set; }

    public static int TitleSetting_Language { get; set; }

    public static float TitleSetting_BGMVolume { get; set; }

    public static float TitleSetting_UIVolume { get; set; }

    public static float TitleSetting_SFXVolume { get; set; }

    public static float TitleSetting_MasterVolume { get; set; }

    public static int TitleSetting_MonitorIndex { get; set; }

    static Preferences Preferences => Services.Get<Preferences>();

    static int SystemLanguage =>
        (int)(Services.Get<IWindow>().SystemLanguage == "ko" ? ELanguage.Korean : ELanguage.English);

    public static void Load()
    {
        TitleSetting_MasterVolume = Preferences.GetFloat(nameof(TitleSetting_MasterVolume), 1);
        TitleSetting_SFXVolume = Preferences.GetFloat(nameof(TitleSetting_SFXVolume), 1);
        TitleSetting_UIVolume = Preferences.GetFloat(nameof(TitleSetting_UIVolume), 1);
        TitleSetting_BGMVolume = Preferences.GetFloat(nameof(TitleSetting_BGMVolume), 1);
        TitleSetting_Language = Preferences.GetInt(nameof(TitleSetting_Language), SystemLanguage);
        if (TitleSetting_Language == 0)
        {
            Log.Error("타이틀 세팅이 뭔가 잘못됨");
            TitleSetting_Language = SystemLanguage;
        }
        if (!GameLocalization.CanBeShown((ELanguage)TitleSetting_Language))
            TitleSetting_Language = (int)ELanguage.English;
        TitleSetting_PPU = Preferences.GetInt(nameof(TitleSetting_PPU), ManagerCamera.Default_PPU);
        TitleSetting_MonitorIndex = Preferences.GetInt(nameof(TitleSetting_MonitorIndex), 0);
    }

    /// <summary>Where no farm is played, none of its own options is heard or seen.</summary>
    public static void Apply()
    {
        ApplyVolumes();
        Services.Get<IWindow>().SetAlwaysOnTop(false);
        Services.Get<IWindow>().SetFrameRate(60, verticalSync: true);
    }

    public static void ApplyVolumes() => Services.Get<ManagerSound>().SetAllVolumes(
        TitleSetting_MasterVolume, TitleSetting_BGMVolume, TitleSetting_SFXVolume, TitleSetting_UIVolume, TitleSetting_SFXVolume);

    /// <summary>All of them reach the disk at once.</summary>
    public static void Save()
    {
        Preferences.Set(nameof(TitleSetting_MasterVolume), TitleSetting_MasterVolume);
        Preferences.Set(nameof(TitleSetting_SFXVolume), TitleSetting_SFXVolume);
        Preferences.Set(nameof(TitleSetting_UIVolume), TitleSetting_UIVolume);
        Preferences.Set(nameof(TitleSetting_BGMVolume), TitleSetting_BGMVolume);
        Preferences.Set(nameof(TitleSetting_Language), TitleSetting_Language);
        Preferences.Set(nameof(TitleSetting_PPU), TitleSetting_PPU);
        Preferences.Set(nameof(TitleSetting_MonitorIndex), TitleSetting_MonitorIndex);
        Preferences.Save();
    }
}
