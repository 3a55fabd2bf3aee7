/*
 * Hands scores, leaderboard displays and achievements to the registered IGameServices. Both report
 * methods start Report and return without waiting for it. Report drops a score that does not beat
 * the stored best or one still being sent, and InFlight covers the time until the service's answer
 * allows the best to be stored.
 */
namespace SlimeFarm;

/// <summary>The adapter of the platform's game services. A score is sent only when it beats the best that its board has taken.</summary>
public static class GPGSUtils
{
    static readonly List<(BestScore Board, long Score)> InFlight = [];

    public static bool IsAuthenticated => Services.Get<IGameServices>().IsAuthenticated;

    public static void ReportHighScore(long score, string leaderboardKey) =>
        Report(score, leaderboardKey, isLowBetter: false).Forget("Reporting a high score");

    public static void ReportLowScore(long score, string leaderboardKey) =>
        Report(score, leaderboardKey, isLowBetter: true).Forget("Reporting a low score");

    public static void ShowScoreBoards() => Services.Get<IGameServices>().ShowLeaderboards();

    public static void ShowScoreBoard(string leaderboardKey) => Services.Get<IGameServices>().ShowLeaderboard(leaderboardKey);

    public static void UnlockAchievement(string achievement)
    {
        if (achievement != "")
            Services.Get<IGameServices>().UnlockAchievement(achievement);
    }

    internal static void Reset() => InFlight.Clear();

    /// <summary>The best is kept once the service has taken it, so a score reached offline is sent again.</summary>
    static async Task Report(long score, string leaderboardKey, bool isLowBetter)
    {
        var board = new BestScore("GPGS_LEADERBOARD_" + leaderboardKey, isLowBetter);
        if (leaderboardKey == "" || !board.IsBeatenBy(score))
            return;
        // With 50 on its way to a high-score board, 50 or 40 is dropped, while 60 is sent
        // alongside it.
        if (InFlight.Exists(sent => sent.Board == board && !board.IsBetter(score, sent.Score)))
            return;
        var services = Services.Get<IGameServices>();
        InFlight.Add((board, score));
        try
        {
            if (await services.ReportScoreAsync(score, leaderboardKey))
            {
                // Keep compares again, so if 60 was accepted first, a late answer for 50 does not
                // overwrite it.
                board.Keep(score);
                Log.Info($"Score {score} reported successfully to leaderboard {leaderboardKey}");
            }
            else if (services.IsAvailable)
            {
                Log.Error($"Failed to report score {score} to leaderboard {leaderboardKey}");
            }
        }
        finally
        {
            // Also runs when the call fails or throws; a leftover entry would block the same score
            // from being retried.
            InFlight.Remove((board, score));
        }
    }
}
