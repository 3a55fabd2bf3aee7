namespace SlimeFarm.Game.Tests;

[Collection("Loop")]
public sealed class ScoreTests : PlatformFixture
{
    [Fact]
    public void OnlyABetterScoreIsSent()
    {
        using var loop = FrameLoop.Enter();
        Services.Get<Preferences>().Set("GPGS_LEADERBOARD_high", "no number");
        foreach (var score in new[] { 0, 10, 10, 9, 11 })
        {
            Done(SocialPlatformHelper.ReportHighScoreAsync(score, "high"));
            Done(SocialPlatformHelper.ReportHighScoreAsync(score, ""));
        }
        foreach (var score in new[] { 50, 60, 40 })
            Done(SocialPlatformHelper.ReportLowScoreAsync(score, "low"));

        Assert.Equal(["high 10", "high 11", "low 50", "low 40"], Platform.Calls);
    }

    [Fact]
    public void AScoreIsNotRepeatedOnItsWayButIsAfterARefusal()
    {
        using var loop = FrameLoop.Enter();
        var answer = new TaskCompletionSource<bool>();
        Platform.ScoreAnswer = answer.Task;
        GPGSUtils.ReportHighScore(10, "days");
        GPGSUtils.ReportHighScore(10, "days");
        Assert.Single(Platform.Calls);
        answer.SetResult(false);
        Pass(1);
        GPGSUtils.ReportHighScore(10, "days");

        Assert.Equal(["days 10", "days 10"], Platform.Calls);
    }
}
