namespace SlimeFarm;

/// <summary>The adapter of Game Center. Off Apple's platforms it has no service to talk to and only keeps the best scores.</summary>
public static class AppleGameKitUtil
{
    public static Task SubmitHighScoreAsync(long score, string leaderboardId) => Keep(score, leaderboardId, isLowBetter: false);

    public static Task SubmitLowScoreAsync(long score, string leaderboardId) => Keep(score, leaderboardId, isLowBetter: true);

    public static Task ReportAchievementAsync(double percentComplete, string achievementId) => Task.CompletedTask;

    public static Task ShowLeaderboardAsync(string leaderboardId) => Task.CompletedTask;

    public static Task ShowLeaderboardsAsync() => Task.CompletedTask;

    static Task Keep(long score, string leaderboardId, bool isLowBetter)
    {
        new BestScore("GAMECENTER_LEADERBOARD_" + leaderboardId, isLowBetter).Keep(score);
        return Task.CompletedTask;
    }
}
