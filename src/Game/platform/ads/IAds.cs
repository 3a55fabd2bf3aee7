namespace SlimeFarm;

/// <summary>The kinds of advertisement that fill the screen.</summary>
public enum EAdFormat { Rewarded, RewardedInterstitial, Interstitial }

/// <summary>The edge of the window that a banner lies on.</summary>
public enum EAdPosition { Top, Bottom }

/// <summary>The platform's advertisements and its own consent form. An error is an exception.</summary>
public interface IAds
{
    bool IsAvailable { get; }

    bool IsConsentFormAvailable { get; }

    bool IsConsentRequired { get; }

    Task UpdateConsentAsync();

    Task LoadConsentFormAsync();

    /// <summary>Completes when the loaded form is dismissed.</summary>
    Task ShowConsentFormAsync();

    /// <summary>Hands one of the player's answers to the mediated networks.</summary>
    void SetMediationConsent(string key, bool consents);

    /// <summary>Starts the mediated network that does not start with the others.</summary>
    void StartMediatedNetwork();

    /// <summary>The content rating and the tag for the age of consent stay unspecified.</summary>
    void SetRequestConfiguration(IReadOnlyList<string> testDeviceIds);

    /// <summary>Answers the names of the adapters that are ready; null when there is no status.</summary>
    Task<IReadOnlyList<string>?> InitializeAsync();

    Task<IFullScreenAd?> LoadAsync(EAdFormat format, string unitId);

    /// <summary>Makes a banner that adapts to this width and begins to load it.</summary>
    IBannerAd CreateBanner(string unitId, EAdPosition position, float widthInPixels);
}
