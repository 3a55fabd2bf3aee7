/*
 * Finds out which privacy law applies to the player, asks for his consent where one does, and
 * hands the answers to the ad networks. SetGDPRCCPA runs the whole path: region, then the two
 * consents, then SetMediationConsent. The region comes from the preferences, else from language
 * and time zone, else it is Other. Stored regions and answers are used again, so a question is put
 * once unless it went unanswered. AskPlayer has to be set beforehand, or an unanswered question
 * counts as a no. The platform's own form in InitializeConsentInfo is a separate step.
 */
namespace SlimeFarm;

// Where the player lives decides what he is asked. The region and his answers are kept with the device.
public static partial class MediationAdsController
{
    const string RegionKey = "USER_REGION";
    /// <summary>
    /// Differs from the stored 0 and 1, so a question never answered can be told from a no.
    /// </summary>
    const int NotAsked = -1;

    /// <summary>
    /// Compared as whole names with exact case. For these the language alone decides, and the time
    /// zone is not looked at.
    /// </summary>
    static readonly string[] LanguagesOfEU =
    [
        "German", "French", "Spanish", "Italian", "Dutch", "Portuguese", "Polish", "Swedish", "Danish", "Norwegian", "Finnish", "Czech",
        "Hungarian", "Greek", "Romanian", "Bulgarian", "Serbo-Croatian", "Slovak", "Slovenian", "Estonian", "Latvian", "Lithuanian",
    ];

    /// <summary>
    /// Searched in order, and the first word found within the zone's name wins: "Pacific Standard
    /// Time" gives California, "Central European Standard Time" gives EU.
    /// </summary>
    static readonly (string Word, EUserRegion Region)[] TimeZoneWords =
    [
        ("Pacific", EUserRegion.California), ("PST", EUserRegion.California), ("PDT", EUserRegion.California),
        ("GMT", EUserRegion.EU), ("UTC", EUserRegion.EU), ("Central European", EUserRegion.EU),
    ];

    /// <summary>Whose law of privacy holds.</summary>
    public enum EUserRegion { Unknown, EU, California, Other }

    /// <summary>Puts the question of a text key to the player; null when it goes away unanswered.</summary>
    public static Func<string, Task<bool?>>? AskPlayer { get; set; }

    static Preferences Preferences => Services.Get<Preferences>();

    /// <summary>The platform's own consent form; answers whether that step went through.</summary>
    public static async Task<bool> InitializeConsentInfo()
    {
        try
        {
            await Ads.UpdateConsentAsync();
            if (Ads.IsConsentFormAvailable)
                await LoadConsentForm();
            // Also true when there was no form to show; only an exception makes it false.
            return true;
        }
        catch (Exception e)
        {
            Log.Warning("The consent form failed: " + e.Message);
            return false;
        }
    }

    public static async Task LoadConsentForm()
    {
        await Ads.LoadConsentFormAsync();
        // The form is loaded either way but shown only when consent is required, and then this
        // waits until it is dismissed.
        if (Ads.IsConsentRequired)
            await Ads.ShowConsentFormAsync();
    }

    public static async Task SetGDPRCCPA()
    {
        var region = await DetectUserRegion();
        // A region brings up one question at most. For EU the GDPR answer is fetched and the CCPA
        // one is true unasked; for Other both are true.
        SetMediationConsent(await GetUserGDPRConsent(region), await GetUserCCPAConsent(region));
    }

    public static async Task<EUserRegion> DetectUserRegion()
    {
        // TryParse also accepts bare numbers, so a stored "7" would parse; IsDefined turns it down
        // and the region is detected afresh.
        if (Enum.TryParse<EUserRegion>(Preferences.GetText(RegionKey), out var region) && Enum.IsDefined(region))
            return region;
        region = DetectRegionBySystemLanguage();
        if (region == EUserRegion.Unknown)
            region = await DetectRegionByServer();
        // Unknown is replaced before saving, so the search is not repeated at every start.
        if (region == EUserRegion.Unknown)
            region = EUserRegion.Other;
        SaveUserRegion(region);
        return region;
    }

    public static EUserRegion DetectRegionBySystemLanguage()
    {
        try
        {
            var language = Services.Get<IDevice>().LanguageName;
            // English does not point to one region, so the time zone decides instead.
            if (language == "English")
                return DetectEnglishSpeakingRegion();
            return LanguagesOfEU.Contains(language) ? EUserRegion.EU : EUserRegion.Unknown;
        }
        catch (Exception e)
        {
            Log.Exception(e, "Finding the player's region");
            // An error counts as not knowing, which lets DetectUserRegion go on to its next step.
            return EUserRegion.Unknown;
        }
    }

    public static EUserRegion DetectEnglishSpeakingRegion()
    {
        var zone = Services.Get<IDevice>().TimeZoneName;
        // When no word matches, Find gives a default pair whose Region is the enum's zero. That is
        // Unknown only as long as it stays the first member.
        return Array.Find(TimeZoneWords, known => zone.Contains(known.Word, StringComparison.Ordinal)).Region;
    }

    /// <summary>No server of this game knows where a player lives.</summary>
    public static async Task<EUserRegion> DetectRegionByServer()
    {
        await Clocks.Real.Delay(0.1f);
        return EUserRegion.Unknown;
    }

    public static void SaveUserRegion(EUserRegion region)
    {
        // Stored by name: after a member is renamed, the old text no longer parses and the region
        // is detected again.
        Preferences.Set(RegionKey, region.ToString());
        Preferences.Save();
    }

    /// <summary>
    /// True without a question wherever this law does not apply; the CCPA method below works the
    /// same way.
    /// </summary>
    public static async Task<bool> GetUserGDPRConsent(EUserRegion region) =>
        region != EUserRegion.EU || await GetConsent("GDPR_CONSENT", ShowGDPRConsentDialog);

    public static async Task<bool> GetUserCCPAConsent(EUserRegion region) =>
        region != EUserRegion.California || await GetConsent("CCPA_CONSENT", ShowCCPAConsentDialog);

    public static Task<bool?> ShowGDPRConsentDialog() => Ask("ConsentGDPR");

    public static Task<bool?> ShowCCPAConsentDialog() => Ask("ConsentCCPA");

    /// <summary>The answers go first: a network that is started may begin to collect at once.</summary>
    public static void SetMediationConsent(bool gdprConsent, bool ccpaConsent)
    {
        // The calls share one try, so when handing over an answer throws, the network is not
        // started.
        try
        {
            Ads.SetMediationConsent("gdpr.consent", gdprConsent);
            Ads.SetMediationConsent("privacy.consent", ccpaConsent);
            Ads.StartMediatedNetwork();
        }
        catch (Exception e)
        {
            Log.Exception(e, "Handing on the player's consent");
        }
    }

    /// <summary>
    /// With no AskPlayer set the answer is null, as if the player had closed the question.
    /// </summary>
    static Task<bool?> Ask(string textKey) => AskPlayer?.Invoke(textKey) ?? Task.FromResult<bool?>(null);

    /// <summary>No answer is a no for this run, and the next start asks again.</summary>
    static async Task<bool> GetConsent(string key, Func<Task<bool?>> ask)
    {
        // Any stored number but -1 settles it without asking: 1 is a yes, 0 and everything else a
        // no.
        if (Preferences.GetInt(key, NotAsked) is var stored and not NotAsked)
            return stored == 1;
        try
        {
            // Leaves before anything is stored, so the key still reads as NotAsked at the next
            // start.
            if (await ask() is not { } consents)
                return false;
            // A no is stored just like a yes, so neither is asked for again while the key remains.
            Preferences.Set(key, consents ? 1 : 0);
            Preferences.Save();
            return consents;
        }
        catch (Exception e)
        {
            Log.Exception(e, "Asking for consent");
            return false;
        }
    }
}
