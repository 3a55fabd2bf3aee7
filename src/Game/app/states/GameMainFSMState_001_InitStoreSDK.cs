namespace SlimeFarm;

/// <summary>Signs the player in and tells the analytics who he is. A slow service holds the start up for a moment only.</summary>
public sealed class GameMainFSMState_001_InitStoreSDK : State<GameMain>
{
    const float LongestWait = 2;

    string _userId = "";

    public override void OnEnter() => Run().Forget("Starting the platform's services");

    /// <summary>When it takes long, it goes on behind the title.</summary>
    static async Task SignIn()
    {
        var isReady = false;
        AccountLoginLogic.InitializeAsync(() => isReady = true).Forget("Starting the account service");
        await Wait.Until(() => isReady);
        await AccountLoginLogic.AutoPlatformLogin();
    }

    async Task Run()
    {
        UIPanelLoading.Instance?.SetFillAmount(0.2f);
        try
        {
            _userId = Services.Get<IDevice>().Id;
            if (Services.Get<IAccountService>().IsAvailable)
                await FindPlayerId();
            if (Services.Get<ITracking>().IsAvailable)
            {
                AttPermissionRequest.Instance?.RequestTrackingAuthorization();
                await Wait.NextFrame();
            }
            Services.Get<IAnalytics>().SetUserId(_userId);
        }
        finally
        {
            Machine.ChangeTo<GameMainFSMState_009_InitManagers>();
        }
    }

    async Task FindPlayerId()
    {
        AccountLoginLogic.OnSignIn += TakePlayerId;
        var (signIn, end) = (SignIn(), Clocks.Real.Now + LongestWait);
        await Wait.Until(() => signIn.IsCompleted || Clocks.Real.Now >= end);
        AccountLoginLogic.OnSignIn -= TakePlayerId;
    }

    void TakePlayerId(string playerId)
    {
        if (!string.IsNullOrEmpty(playerId))
            _userId = playerId;
    }
}
