namespace SlimeFarm;

/// <summary>Leaderboards and achievements as the game uses them: no call fails, and none waits for the platform's answer.</summary>
public static class SocialPlatformHelper
{
    /// <summary>The platform has leaderboards at all, so a button for them makes sense.</summary>
    public static bool IsAvailable => Services.Get<IGameServices>().IsAvailable;

    public static bool IsAuthenticated()
    {
        var isSignedIn = false;
        _ = Ask(() => isSignedIn = GPGSUtils.IsAuthenticated, "Asking whether the player is signed in");
        return isSignedIn;
    }

    /// <summary>These game services know no part of an achievement, so the percentage stays here.</summary>
    public static Task UnlockAchievement(string achievementKey, double percentComplete) =>
        Ask(() => GPGSUtils.UnlockAchievement(achievementKey), "Unlocking an achievement");

    public static Task ReportHighScoreAsync(long score, string leaderboardKey) =>
        Ask(() => GPGSUtils.ReportHighScore(score, leaderboardKey), "Reporting a high score");

    public static Task ReportLowScoreAsync(long score, string leaderboardKey) =>
        Ask(() => GPGSUtils.ReportLowScore(score, leaderboardKey), "Reporting a low score");

    public static Task ShowLeaderboardsAsync() => Ask(GPGSUtils.ShowScoreBoards, "Showing the leaderboards");

    public static Task ShowLeaderboardAsync(string leaderboardKey) =>
        Ask(() => GPGSUtils.ShowScoreBoard(leaderboardKey), "Showing a leaderboard");

    static Task Ask(Action request, string doing)
    {
        try
        {
            if (IsAvailable)
                request();
        }
        catch (Exception e)
        {
            Log.Exception(e, doing);
        }
        return Task.CompletedTask;
    }
}
