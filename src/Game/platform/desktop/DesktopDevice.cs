using System.Net.NetworkInformation;

namespace SlimeFarm;

/// <summary>A desktop machine. Its id is drawn by chance, so it tells nothing about the hardware or its owner.</summary>
public sealed class DesktopDevice(IWindow window) : IDevice
{
    const string IdKey = "DeviceId";

    public string Id
    {
        get
        {
            var preferences = Services.Get<Preferences>();
            if (preferences.GetText(IdKey) == "")
                preferences.Set(IdKey, Guid.NewGuid().ToString("N"));
            return preferences.GetText(IdKey);
        }
    }

    /// <summary>The program carries no culture data, so it names the languages that its rules ask about itself.</summary>
    public string LanguageName => window.FirstLanguage switch
    {
        "en" => "English",
        "ko" => "Korean",
        "ja" => "Japanese",
        "zh" => "Chinese",
        "ru" => "Russian",
        "de" => "German",
        "fr" => "French",
        "es" => "Spanish",
        "it" => "Italian",
        "nl" => "Dutch",
        "pt" => "Portuguese",
        "pl" => "Polish",
        "sv" => "Swedish",
        "da" => "Danish",
        "no" or "nb" or "nn" => "Norwegian",
        "fi" => "Finnish",
        "cs" => "Czech",
        "hu" => "Hungarian",
        "el" => "Greek",
        "ro" => "Romanian",
        "bg" => "Bulgarian",
        "sr" or "hr" or "bs" => "Serbo-Croatian",
        "sk" => "Slovak",
        "sl" => "Slovenian",
        "et" => "Estonian",
        "lv" => "Latvian",
        "lt" => "Lithuanian",
        _ => "Unknown",
    };

    public string TimeZoneName => TimeZoneInfo.Local.StandardName;

    public bool IsOnline => NetworkInterface.GetIsNetworkAvailable();

    public string PackageId => nameof(SlimeFarm);
}
