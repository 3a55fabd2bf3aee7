namespace SlimeFarm;

/// <summary>All that a platform lends the game. A port writes these six and hands them to <see cref="GameMain"/>.</summary>
public sealed record PlatformLayer(
    IAccountService Account, IGameServices GameServices, IAds Ads, IAnalytics Analytics, ITracking Tracking, IDevice Device)
{
    /// <summary>The desktop has none of the services, and pretends to have none.</summary>
    public static PlatformLayer Desktop(IWindow window) =>
        new(new NoAccountService(), new NoGameServices(), new NoAds(), new NoAnalytics(), new NoTracking(), new DesktopDevice(window));

    /// <summary>Makes the six findable, and forgets what an earlier game of this process has left in their users.</summary>
    public void Install()
    {
        Services.Add(Account);
        Services.Add(GameServices);
        Services.Add(Ads);
        Services.Add(Analytics);
        Services.Add(Tracking);
        Services.Add(Device);
        AccountLoginLogic.Reset();
        AnalyticsService.Reset();
        AttPermissionRequest.Reset();
        DiscordMessageFetcher.Initialize("", "", "");
        GPGSUtils.Reset();
        MediationAdsController.Reset();
    }
}
