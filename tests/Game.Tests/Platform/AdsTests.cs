using static SlimeFarm.MediationAdsController;

namespace SlimeFarm.Game.Tests;

[Collection("Loop")]
public sealed class AdsTests : PlatformFixture
{
    readonly List<(bool, int)> _finishes = [];

    public AdsTests() => Settings.RewardAdUnitId = "r";

    FakeAds Ads => Platform.Ads;

    [Theory]
    [InlineData("German", "", "EU", "ConsentGDPR"), InlineData("English", "Pacific Standard Time", "California", "ConsentCCPA")]
    [InlineData("English", "Central European Time", "EU", "ConsentGDPR"), InlineData("English", "Tokyo", "Other", "")]
    [InlineData("Korean", "UTC", "Other", "")]
    public void TheRegionDecidesTheQuestionWhichIsAskedOnce(string language, string zone, string region, string question)
    {
        using var loop = FrameLoop.Enter();
        (Platform.LanguageName, Platform.TimeZoneName) = (language, zone);
        var asked = "";
        for (var start = 0; start < 2; start++)
        {
            Platform.Layer.Install();
            AskPlayer = key =>
            {
                asked += key;
                return Task.FromResult<bool?>(false);
            };
            Ads.Calls.Clear();
            Start();
            Platform.LanguageName = "French";
        }

        Assert.Equal((region, question), (Stored.GetText("USER_REGION"), asked));
        Assert.Equal(
            [$"gdpr.consent {region != "EU"}", $"privacy.consent {region != "California"}", "network", "configure", "start"],
            Ads.Calls[..^1]);
    }

    [Fact]
    public void NothingStartsBeforeTheAnswerAndABrokenQuestionIsANo()
    {
        using var loop = FrameLoop.Enter();
        var answer = new TaskCompletionSource<bool?>();
        (Platform.LanguageName, Ads.IsConsentFormAvailable, AskPlayer) = ("German", true, _ => answer.Task);
        Start();
        Start();
        Assert.Equal(["form"], Ads.Calls);
        answer.SetException(new InvalidOperationException());
        Pass(1);

        Assert.Equal(("gdpr.consent False", "load Rewarded r"), (Ads.Calls[1], Ads.Calls[^1]));
        Assert.False(Stored.Has("GDPR_CONSENT"));
    }

    [Theory]
    [InlineData(1, true), InlineData(2, false)]
    public void ARefusedStartGetsOneMoreChance(int failures, bool isInitialized)
    {
        using var loop = FrameLoop.Enter();
        Ads.FailingStarts = failures;
        Start();
        Assert.Equal((isInitialized, isInitialized), (IsInitialized, RewardProvider.IsLoaded));
    }

    [Theory]
    [InlineData(EAdFormat.Rewarded, "open reward close", true, 0), InlineData(EAdFormat.Rewarded, "open close", false, 0)]
    [InlineData(EAdFormat.Rewarded, "2 close", false, 2), InlineData(EAdFormat.Rewarded, "7", false, 0)]
    [InlineData(EAdFormat.RewardedInterstitial, "open close", false, 0), InlineData(EAdFormat.Interstitial, "open close", true, 0)]
    public void EveryShowEndsOnceAndLoadsOneMore(EAdFormat format, string events, bool success, int code)
    {
        using var loop = FrameLoop.Enter();
        MediationAdsFullScreenProvider provider = format == EAdFormat.Rewarded ? RewardProvider
            : format == EAdFormat.Interstitial ? InterstitialProvider : RewardInterstitialProvider;
        provider.SetADID("unit");
        provider.LoadAD();
        Show(provider);
        Ads.Made[0].Play(events);
        Assert.Empty(_finishes);
        Pass(1);

        Assert.Equal([(success, code)], _finishes);
        Assert.Equal([true, false], Ads.Made.Select(ad => ad.IsDestroyed));
        Assert.True(provider.IsReadyRewardAD() && !provider.IsShowingRewardAd);
    }

    [Fact]
    public void AShowThatCannotStartOrEndWellSaysSo()
    {
        using var loop = FrameLoop.Enter();
        RewardProvider.SetADID("r");
        Show(InterstitialProvider);
        Show(RewardProvider);
        Show(RewardProvider);
        Show(RewardProvider);
        Ads.Made[0].BreaksAtItsEnd = true;
        Ads.Made[0].Play("reward");
        Pass(1);

        Assert.Equal([(false, -1), (false, 12), (false, 10), (false, 0)], _finishes);
        Assert.True(RewardProvider.IsLoaded);
    }

    [Fact]
    public void AnAdThatHasGoneStaleGivesWayToAFreshOne()
    {
        using var loop = FrameLoop.Enter();
        Start();
        RewardProvider.LoadAD();
        Assert.Single(Ads.Made).Destroy();
        Show(RewardProvider);
        Show(RewardProvider);
        Ads.Made[1].Play("reward");
        Pass(1);

        Assert.Equal([(false, 12), (true, 0)], _finishes);
    }

    [Fact]
    public void FailedLoadsWaitEverLongerAndOnlyOneRuns()
    {
        using var loop = FrameLoop.Enter();
        var times = new List<double>();
        Ads.Loads = () =>
        {
            times.Add(Clocks.Real.Now);
            return times.Count < 4 ? Task.FromResult<IFullScreenAd?>(null) : new TaskCompletionSource<IFullScreenAd?>().Task;
        };
        Platform.IsOnline = false;
        RewardProvider.SetADID("r");
        RewardProvider.LoadAD();
        Platform.IsOnline = true;
        Pass(400);
        RewardProvider.LoadAD();

        Assert.Equal([2, 62, 182, 362], times);
    }

    [Fact]
    public void UnaskedAdsKeepTheirDistanceInPlayedTime()
    {
        using var loop = FrameLoop.Enter();
        MediationAdsNonPaidStrategy.Init();
        MediationAdsNonPaidStrategy.Init();
        MediationAdsNonPaidStrategy.SetPaused(true);
        Pass(50);
        MediationAdsNonPaidStrategy.SetPaused(false);
        AssertAllowedAfter(300);
        Assert.False(Done(MediationAdsNonPaidStrategy.TryShowInterstitial()));

        RewardInterstitialProvider.SetADID("i");
        RewardInterstitialProvider.LoadAD();
        var showing = MediationAdsNonPaidStrategy.TryShowInterstitial();
        Ads.Made[0].Play("reward");
        Assert.True(Done(showing));
        AssertAllowedAfter(240);
        MediationAdsNonPaidStrategy.SetBlocked(true);
        Assert.False(MediationAdsNonPaidStrategy.CanShowInterstitial());
    }

    [Fact]
    public void AControlMovesAwayFromTheBanner()
    {
        using var loop = FrameLoop.Enter();
        var (control, place, height) = (new Control(), new Vector2(5, 20), 100 / Ui.Main.Density);
        BannerProvider.SetADID("b");
        BannerProvider.ShowTopAd(Ui.Main, control, place);
        BannerProvider.ShowTopAd(Ui.Main, control, place);
        Assert.Equal(20 + height, control.Position.Y, 0.01f);
        BannerProvider.ShowBottomAd(Ui.Main, control, place);

        Assert.Equal(20 - height, control.Position.Y, 0.01f);
        Assert.Equal([true, false], Ads.Made.Select(ad => ad.IsDestroyed));
    }

    static void Start()
    {
        Setup().Forget("Starting the ads");
        Pass(1);
    }

    static void AssertAllowedAfter(int seconds)
    {
        Pass(seconds - 1);
        Assert.False(MediationAdsNonPaidStrategy.CanShowInterstitial());
        Pass(1);
        Assert.True(MediationAdsNonPaidStrategy.CanShowInterstitial());
    }

    void Show(MediationAdsFullScreenProvider provider) => provider.ShowAd((success, code) => _finishes.Add((success, code)));
}
