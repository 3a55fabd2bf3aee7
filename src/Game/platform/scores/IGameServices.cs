namespace SlimeFarm;

/// <summary>The platform's leaderboards and achievements.</summary>
public interface IGameServices
{
    bool IsAvailable { get; }

    bool IsAuthenticated { get; }

    /// <summary>Answers whether the board has taken the score.</summary>
    Task<bool> ReportScoreAsync(long score, string leaderboardId);

    void ShowLeaderboards();

    void ShowLeaderboard(string leaderboardId);

    void UnlockAchievement(string achievementId);
}
