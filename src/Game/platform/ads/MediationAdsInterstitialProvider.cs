namespace SlimeFarm;

/// <summary>Advertisements that come unasked and succeed as soon as they open.</summary>
public sealed class MediationAdsInterstitialProvider() : MediationAdsFullScreenProvider(EAdFormat.Interstitial, offlineRetrySeconds: 3);
