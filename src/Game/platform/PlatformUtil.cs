namespace SlimeFarm;

/// <summary>How the game describes its platform to a server.</summary>
public static class PlatformUtil
{
    public static string GetOSType() => "ruv";

    public static string GetSystemLanguageCode() => Services.Get<IDevice>().LanguageName == "Korean" ? "ko" : "en";
}
