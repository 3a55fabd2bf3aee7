/*
 * Answers every call harmlessly: a reported score yields false, and showing leaderboards or
 * unlocking achievements does nothing and throws nothing.
 */
namespace SlimeFarm;

/// <summary>A platform without leaderboards and achievements.</summary>
public sealed class NoGameServices : IGameServices
{
    public bool IsAvailable => false;

    public bool IsAuthenticated => false;

    public Task<bool> ReportScoreAsync(long score, string leaderboardId) => Task.FromResult(false);

    public void ShowLeaderboards() { }

    public void ShowLeaderboard(string leaderboardId) { }

    public void UnlockAchievement(string achievementId) { }
}
