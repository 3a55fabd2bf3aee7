/*
 * Counts unpaused seconds with a one-second timer and lets an unasked advertisement through only
 * when enough of them have passed since the last. Init must run first, or the count stays at zero.
 * TryShowInterstitial checks the wait, shows the ad and restarts the wait on success alone.
 */
namespace SlimeFarm;

/// <summary>How seldom an advertisement may come unasked, in seconds of real play.</summary>
public static class MediationAdsNonPaidStrategy
{
    const float firstInterstitialDelay = 300, interstitialInterval = 240;

    static bool _hasShownFirstInterstitial, _isBlocked, _isPaused;
    static float _lastInterstitialTime, _sessionPlayTime;
    static IDisposable? _timer;

    public static void Init()
    {
        ResetStrategy();
        _timer?.Dispose();
        // The earlier timer is disposed first, since two running together would count each second
        // twice.
        _timer = Clocks.Real.Every(1, static () => _sessionPlayTime += _isPaused ? 0 : 1);
    }

    /// <summary>
    /// With a first ad at 300 seconds of play, the next may come at 540.
    /// </summary>
    public static bool CanShowInterstitial() => !_isBlocked
        && _sessionPlayTime - _lastInterstitialTime >= (_hasShownFirstInterstitial ? interstitialInterval : firstInterstitialDelay);

    /// <summary>Answers whether one was shown.</summary>
    public static async Task<bool> TryShowInterstitial()
    {
        if (!CanShowInterstitial())
            return false;
        var finished = new TaskCompletionSource<bool>();
        // With no ad ready the callback comes at once with false, and the wait is not restarted.
        MediationAdsController.RewardInterstitialProvider.ShowAd((success, _) => finished.SetResult(success));
        if (!await finished.Task)
            return false;
        OnInterstitialShown();
        return true;
    }

    public static void OnInterstitialShown() => (_hasShownFirstInterstitial, _lastInterstitialTime) = (true, _sessionPlayTime);

    public static void SetBlocked(bool value) => _isBlocked = value;

    /// <summary>Paused time is no play time.</summary>
    public static void SetPaused(bool value) => _isPaused = value;

    public static void ResetStrategy()
    {
        (_lastInterstitialTime, _sessionPlayTime) = (0, 0);
        (_hasShownFirstInterstitial, _isBlocked, _isPaused) = (false, false, false);
    }
}
