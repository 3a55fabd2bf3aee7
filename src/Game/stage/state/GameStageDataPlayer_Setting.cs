/*
 * Holds the options as plain values with their defaults. Only two things act on them: Initialize
 * and Setup copy the language from the title settings, and SetupTargetFrame passes the frame
 * options to the window. Changing a frame option therefore has no effect by itself until
 * SetupTargetFrame is called.
 */
namespace SlimeFarm;

/// <summary>The options of this farm.</summary>
public sealed class GameStageDataPlayer_Setting : IDisposable
{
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

    public int UISize { get; set; } = 3;

    public bool PowerSaving { get; set; }

    public float MouseRDragScrollSpeed { get; set; } = 0.5f;

    public float MouseEdgeScrollSpeed { get; set; } = 0.5f;

    public bool IsInited { get; set; }

    /// <summary>
    /// Overwrites whatever language was held before with the one from the title screen.
    /// </summary>
    public void Initialize() => Language = GameTitleSettingData.TitleSetting_Language;

    public void Setup() => Language = GameTitleSettingData.TitleSetting_Language;

    /// <summary>Tells the window how many pictures a second the player wants.</summary>
    public void SetupTargetFrame()
    {
        // High wins over medium, and 30 is left when neither is set: with FrameHigh false and
        // FrameMedium true the window gets 60. Without a window nothing happens.
        if (Services.TryGet<IWindow>(out var window))
            window.SetFrameRate(FrameHigh ? 120 : FrameMedium ? 60 : 30, VSyncCount > 0);
    }

    public void Dispose() { }
}
