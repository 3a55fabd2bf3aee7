namespace SlimeFarm;

/// <summary>The advertisements that the player chooses to watch for a reward.</summary>
public sealed class MediationAdsRewardProvider() : MediationAdsFullScreenProvider(EAdFormat.Rewarded, offlineRetrySeconds: 2)
{
    public const int ERROR_ALREADY_SHOWINGAD = 10;

    /// <summary>For callers, who find that the ads are not set up; the provider never reports it.</summary>
    public const int ERROR_NOT_INITIALIZED = 11;

    public const int ERROR_NOT_LOADED = 12;

    public bool IsLoaded => HasAd && !IsShowingRewardAd;

    /// <summary>Keeps an ad that is showing or can be shown; one that has gone stale would block every later show.</summary>
    public override void LoadAD()
    {
        if (!HasAd || (!IsShowingRewardAd && !IsReadyRewardAD()))
            base.LoadAD();
    }

    public override void ShowAd(Action<bool, int> onFinish)
    {
        if (IsShowingRewardAd)
        {
            onFinish(false, ERROR_ALREADY_SHOWINGAD);
        }
        else if (IsReadyRewardAD())
        {
            base.ShowAd(onFinish);
        }
        else
        {
            LoadAD();
            onFinish(false, ERROR_NOT_LOADED);
        }
    }
}
