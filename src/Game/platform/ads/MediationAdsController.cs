namespace SlimeFarm;

/// <summary>The entry to advertising: it owns the providers, and starts the ads only after the player has had his say.</summary>
public static partial class MediationAdsController
{
    /// <summary>Raised when the ads have started and the first ones are loading.</summary>
    public static event Action? OnEventInitSDK;

    /// <summary>From the moment that <see cref="Setup"/> begins its work, unless that fails.</summary>
    public static bool IsInitialized { get; private set; }

    public static MediationAdsBannerProvider BannerProvider { get; private set; } = new();

    public static MediationAdsRewardProvider RewardProvider { get; private set; } = new();

    public static MediationAdsInterstitialProvider InterstitialProvider { get; private set; } = new();

    public static MediationAdsRewardInterstitialProvider RewardInterstitialProvider { get; private set; } = new();

    static IAds Ads => Services.Get<IAds>();

    static MediationAdsFullScreenProvider[] FullScreenProviders => [RewardProvider, RewardInterstitialProvider, InterstitialProvider];

    /// <summary>Does nothing on a platform without ads, or while no ad unit is set.</summary>
    public static async Task Setup()
    {
        var settings = PlatformSettings.Current;
        BannerProvider.SetADID(settings.BannerAdUnitId);
        RewardProvider.SetADID(settings.RewardAdUnitId);
        InterstitialProvider.SetADID(settings.InterstitialAdUnitId);
        RewardInterstitialProvider.SetADID(settings.RewardInterstitialAdUnitId);
        var hasUnit = BannerProvider.ADID != "" || FullScreenProviders.Any(static provider => provider.ADID != "");
        if (IsInitialized || !Ads.IsAvailable || !hasUnit)
            return;
        IsInitialized = true;
        try
        {
            MediationAdsNonPaidStrategy.Init();
            await InitializeConsentInfo();
            await SetGDPRCCPA();
            Ads.SetRequestConfiguration(settings.TestDeviceIds);
            await Wait.NextFrame();
            await InitializeAdsSdk();
        }
        catch (Exception e)
        {
            Log.Warning("The advertisements could not be started: " + e.Message);
            IsInitialized = false;
        }
    }

    public static async Task InitializeAdsSdk()
    {
        Task<IReadOnlyList<string>?> starting;
        try
        {
            starting = Ads.InitializeAsync();
        }
        catch (Exception)
        {
            starting = Ads.InitializeAsync(); // a call that is refused outright gets a second chance
        }
        OnInitSDK(await starting);
    }

    public static void OnInitSDK(IReadOnlyList<string>? status)
    {
        if (status == null)
            return;
        foreach (var provider in FullScreenProviders.Where(static provider => provider.ADID != ""))
            provider.LoadAD();
        OnEventInitSDK?.Invoke();
    }

    internal static void Reset()
    {
        (IsInitialized, OnEventInitSDK, AskPlayer) = (false, null, null);
        (BannerProvider, RewardProvider, InterstitialProvider, RewardInterstitialProvider) = (new(), new(), new(), new());
        MediationAdsNonPaidStrategy.ResetStrategy();
    }
}
