namespace SlimeFarm;

/// <summary>Advertisements that come unasked and succeed when they are watched to their reward.</summary>
public sealed class MediationAdsRewardInterstitialProvider()
    : MediationAdsFullScreenProvider(EAdFormat.RewardedInterstitial, offlineRetrySeconds: 3);
