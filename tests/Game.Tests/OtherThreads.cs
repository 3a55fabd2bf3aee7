namespace SlimeFarm.Game.Tests;

/// <summary>What other threads do takes as long as it takes: on a busy machine a second's work can need a minute.</summary>
static class OtherThreads
{
    /// <summary>So much is only a hang. The test has to fail by then: at three minutes <c>./test</c> ends the whole run.</summary>
    static readonly TimeSpan Hang = TimeSpan.FromMinutes(2);

    /// <summary>Goes on frame by frame until another thread has done its part.</summary>
    public static void Await(Func<bool> isDone, Action step) => Assert.True(SpinWait.SpinUntil(() =>
    {
        step();
        return isDone();
    }, Hang));
}
