namespace SlimeFarm;

/// <summary>Breaks off what the pointer is placing.</summary>
public sealed record BM_PreviewGuideClose : BM_Base;

/// <summary>Leaves the game, after a question and a save.</summary>
public sealed record BM_AppQuit : BM_Base;

/// <summary>Opens a page of the menu bar, or closes it when it is open.</summary>
public sealed record BM_WorldHudMenu(BM_WorldHudMenu.ECommandType CommandType) : BM_MobileBase
{
    public enum ECommandType { Home, Slime, Feed, Collection, Shop, Setting, ShowLeaderboardAll }
}

/// <summary>Asks for another size or shape of a farm that lives in a frame on the desktop.</summary>
public sealed record BM_WorldHud(BM_WorldHud.ECmdType CommandType) : BM_Base
{
    public enum ECmdType { None, ZoomIn, ZoomOut, WidthUp, WidthDown, FrameModeOn, FrameModeOff }
}

/// <summary>Asks the options that are open for a language. The farm itself has no answer to it.</summary>
public sealed record BM_SettingChangeLanguage(ELanguage Language = ELanguage.English) : BM_Base;

/// <summary>What the options ask for; a new volume is a float in the payload.</summary>
public sealed record BM_ChangeSetting(BM_ChangeSetting.ECommandType CommandType, object? Payload = null) : BM_MobileBase(Payload)
{
    public enum ECommandType { OpenSupprt = 0, MasterVolume = 2, BGMVolume = 3, SFXVolume = 4, SaveAndQuit = 5, OpenSteam = 6 }
}
