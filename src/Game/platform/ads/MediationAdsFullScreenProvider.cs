namespace SlimeFarm;

/// <summary>Holds one loaded ad, shows it and loads the next. Every show ends in exactly one callback, on the main loop.</summary>
public abstract class MediationAdsFullScreenProvider(EAdFormat format, float offlineRetrySeconds) : MediationAdsProvider
{
    const float SecondsPerFailedLoad = 60;
    const int LastKnownShowError = 3;

    IFullScreenAd? _ad;
    bool _isLoading;
    int _retryLoadAdCount;

    /// <summary>From the start of a show until the next ad has loaded.</summary>
    public bool IsShowingRewardAd { get; private set; }

    protected bool HasAd => _ad != null;

    public bool IsReadyRewardAD() => _ad is { CanShow: true };

    /// <summary>Loads anew, in place of an ad that is held.</summary>
    public virtual void LoadAD() => Load().Forget("Loading an advertisement");

    /// <param name="onFinish">Hears whether it succeeded, and a code that may tell why not.</param>
    public virtual void ShowAd(Action<bool, int> onFinish)
    {
        if (IsReadyRewardAD())
            Show(_ad!, onFinish).Forget("Finishing an advertisement");
        else
            onFinish(false, -1);
    }

    async Task Load()
    {
        if (ADID == "")
        {
            Log.Error("ADID is null or empty. use SetADID() to set a valid ADID.");
            return;
        }
        if (_isLoading)
            return;
        DropAd();
        if (!IsOnline)
        {
            LoadLater(offlineRetrySeconds, LoadAD);
            return;
        }
        CancelLaterLoad();
        _isLoading = true;
        _ad = await Request();
        _isLoading = false;
        if (_ad == null)
            LoadLater(++_retryLoadAdCount * SecondsPerFailedLoad, LoadAD);
        else
            (_retryLoadAdCount, IsShowingRewardAd) = (0, false);
    }

    async Task<IFullScreenAd?> Request()
    {
        try
        {
            return await Services.Get<IAds>().LoadAsync(format, ADID);
        }
        catch (Exception)
        {
            return null; // that no ad is to be had is an everyday answer
        }
    }

    async Task Show(IFullScreenAd ad, Action<bool, int> onFinish)
    {
        IsShowingRewardAd = true;
        var (success, code) = (false, 0);
        try
        {
            var outcome = await Watch(ad);
            if (_ad == ad)
                DropAd();
            (success, code) = outcome;
        }
        catch (Exception e)
        {
            Log.Exception(e, "Showing an advertisement");
            _ad = null;
        }
        LoadAD();
        onFinish(success, code is >= 0 and <= LastKnownShowError ? code : 0);
    }

    /// <summary>The first event that decides the show is its outcome, whichever thread it comes from.</summary>
    Task<(bool Success, int Code)> Watch(IFullScreenAd ad)
    {
        var outcome = new TaskCompletionSource<(bool, int)>(TaskCreationOptions.RunContinuationsAsynchronously);
        if (format == EAdFormat.Interstitial)
            ad.Opened += () => outcome.TrySetResult((true, 0));
        else
            ad.Rewarded += () => outcome.TrySetResult((true, 0));
        ad.Failed += code => outcome.TrySetResult((false, code));
        ad.Closed += () => outcome.TrySetResult((false, 0));
        ad.Show();
        return outcome.Task;
    }

    void DropAd()
    {
        var ad = _ad;
        _ad = null;
        ad?.Destroy();
    }
}
