namespace SlimeFarm;

/// <summary>Holds the one banner, at the top or at the bottom of the window.</summary>
public sealed class MediationAdsBannerProvider : MediationAdsProvider
{
    const float OfflineRetrySeconds = 10;

    IBannerAd? _banner;
    EAdPosition _position;

    /// <summary>A banner that fails to load calls nobody back.</summary>
    public void LoadAD(EAdPosition adPosition, Action<bool>? onLoadedAd)
    {
        if (ADID == "")
        {
            Log.Error("ADID is not set. Please set the ADID before loading ads. use SetADID(id)");
            return;
        }
        if (_banner is { Loaded.IsCompletedSuccessfully: true } && _position == adPosition)
        {
            _banner.Show();
            onLoadedAd?.Invoke(true);
            return;
        }
        DestroyAD();
        if (IsOnline)
            Load(adPosition, onLoadedAd).Forget("Loading a banner");
        else
            LoadLater(OfflineRetrySeconds, () => LoadAD(adPosition, onLoadedAd));
    }

    public void Show(bool show)
    {
        if (_banner == null)
            Log.Error("Banner view is not initialized.");
        else if (show)
            _banner.Show();
        else
            _banner.Hide();
    }

    public void DestroyAD()
    {
        CancelLaterLoad();
        _banner?.Destroy();
        _banner = null;
    }

    public float GetBannerHeight(UiCanvas canvas) => BannerAdUtility.GetBannerHeightInCanvas(_banner, canvas);

    /// <param name="onShow">Hears that it has loaded, and its height in the canvas's units.</param>
    public void ShowTopAd(UiCanvas canvas, Action<bool, float> onShow) =>
        LoadAD(EAdPosition.Top, isLoaded => onShow(isLoaded, GetBannerHeight(canvas)));

    /// <summary>The control moves down from its place, out of the banner's way.</summary>
    public void ShowTopAd(UiCanvas canvas, Control control, Vector2 originalPosition) =>
        ShowBeside(EAdPosition.Top, canvas, control, originalPosition, away: Vector2.UnitY);

    /// <summary>The control moves up from its place, out of the banner's way.</summary>
    public void ShowBottomAd(UiCanvas canvas, Control control, Vector2 originalPosition) =>
        ShowBeside(EAdPosition.Bottom, canvas, control, originalPosition, away: -Vector2.UnitY);

    void ShowBeside(EAdPosition edge, UiCanvas canvas, Control control, Vector2 place, Vector2 away)
    {
        control.Position = place;
        LoadAD(edge, _ => control.Position = place + away * GetBannerHeight(canvas));
    }

    async Task Load(EAdPosition position, Action<bool>? onLoadedAd)
    {
        var banner = Services.Get<IAds>().CreateBanner(ADID, position, Screen.Size.X);
        (_banner, _position) = (banner, position);
        await banner.Loaded;
        if (_banner == banner)
            onLoadedAd?.Invoke(true);
    }
}
