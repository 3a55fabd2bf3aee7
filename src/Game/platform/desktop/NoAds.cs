/*
 * Reports that ads are unavailable and throws on every request, so callers must check IsAvailable
 * first, as MediationAdsController.Setup does before it configures anything.
 */
namespace SlimeFarm;

/// <summary>A platform without advertisements.</summary>
public sealed class NoAds : IAds
{
    public bool IsAvailable => false;

    public bool IsConsentFormAvailable => false;

    public bool IsConsentRequired => false;

    /// <summary>
    /// This throws at the call itself, before any task exists, so even a caller that never awaits
    /// meets the exception.
    /// </summary>
    public Task UpdateConsentAsync() => throw Refusal();

    public Task LoadConsentFormAsync() => throw Refusal();

    public Task ShowConsentFormAsync() => throw Refusal();

    public void SetMediationConsent(string key, bool consents) => throw Refusal();

    public void StartMediatedNetwork() => throw Refusal();

    public void SetRequestConfiguration(IReadOnlyList<string> testDeviceIds) => throw Refusal();

    public Task<IReadOnlyList<string>?> InitializeAsync() => throw Refusal();

    public Task<IFullScreenAd?> LoadAsync(EAdFormat format, string unitId) => throw Refusal();

    public IBannerAd CreateBanner(string unitId, EAdPosition position, float widthInPixels) => throw Refusal();

    static NotSupportedException Refusal() => new("Advertisements are not available.");
}
