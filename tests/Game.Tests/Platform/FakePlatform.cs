namespace SlimeFarm.Game.Tests;

/// <summary>A platform that has every service, and notes what reaches them.</summary>
sealed class FakePlatform : IGameServices, IAnalytics, ITracking, IDevice
{
    public event Action<ETrackingStatus>? Answered;

    public FakeAccount Account { get; } = new();

    public FakeAds Ads { get; } = new();

    public PlatformLayer Layer => new(Account, this, Ads, this, this, this);

    public List<string> Calls { get; } = [];

    public Task<bool> ScoreAnswer { get; set; } = Task.FromResult(true);

    public bool IsAvailable => true;

    public bool IsAuthenticated => true;

    public ETrackingStatus Status { get; private set; }

    public string AdvertisingId => "secret-advertising";

    public string Id => "device-1";

    public string LanguageName { get; set; } = "Korean";

    public string TimeZoneName { get; set; } = "";

    public bool IsOnline { get; set; } = true;

    public string PackageId => "farm";

    public Task<bool> ReportScoreAsync(long score, string leaderboardId)
    {
        Calls.Add($"{leaderboardId} {score}");
        return ScoreAnswer;
    }

    public void ShowLeaderboards() => Calls.Add("boards");

    public void ShowLeaderboard(string leaderboardId) => Calls.Add($"board {leaderboardId}");

    public void UnlockAchievement(string achievementId) => Calls.Add($"unlock {achievementId}");

    public Task<string> CheckDependenciesAsync() => Task.FromResult(IAnalytics.Available);

    public void SetUserId(string userId) => Calls.Add($"user {userId}");

    public void LogEvent(string name, IReadOnlyList<AnalyticsParameter> parameters) => Calls.Add(name);

    public void RequestAuthorization() => Answered?.Invoke(Status = ETrackingStatus.AUTHORIZED);

    public void RegisterForAttribution() { }
}
