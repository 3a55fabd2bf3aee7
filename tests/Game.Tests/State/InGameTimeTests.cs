namespace SlimeFarm.Game.Tests.State;

public sealed class InGameTimeTests
{
    readonly GameStageDataPlayer_InGameTime _clock = new();

    public InGameTimeTests() => _clock.Initialize(600);

    [Theory]
    [InlineData(0.5, 0.59, 0.59, false, EDayPhase.Normal, EDayPhase.Evening)]
    [InlineData(0.5, 0.6, 0.6, false, EDayPhase.Evening, EDayPhase.Night)]
    [InlineData(0.91, 0.93, 0.93, true, EDayPhase.Dawn, EDayPhase.Normal)]
    [InlineData(0.91, 1.05, 0.05, true, EDayPhase.Normal, EDayPhase.Evening)]
    [InlineData(0.95, 1.93, 0.93, false, EDayPhase.Dawn, EDayPhase.Normal)]
    public void ADayIsCountedWhenTheProgressReachesDawn(
        float from, float to, float progress, bool newDay, EDayPhase phase, EDayPhase next)
    {
        _clock.DayProgress01 = from;

        _clock.OnTickSec_RealTime((to - from) * 600, 0, 1, out var isNewDay, out _, out var current, out var following);

        Assert.Equal(progress, _clock.DayProgress01, 0.0001f);
        Assert.Equal((newDay, newDay ? 2 : 1, phase, next), (isNewDay, _clock.DayIndex, current, following));
    }

    [Fact]
    public void AStepTellsThePhaseBeforeIt()
    {
        _clock.DayProgress01 = 0.7499f;
        _clock.OnTickSec_RealTime(0, 0, -1, out _, out _, out _, out _);

        _clock.OnTickSec_RealTime(1, 0, 1, out _, out var before, out var now, out _);

        Assert.Equal((EDayPhase.Evening, EDayPhase.Night), (before, now));
    }

    [Theory]
    [InlineData(0.1, 192)]
    [InlineData(0.7, 192)]
    [InlineData(0.835, 51)]
    [InlineData(0.95, 0)]
    public void TheNightIsOverAfter(float progress, int seconds)
    {
        _clock.DayProgress01 = progress;

        Assert.InRange(_clock.GetRemainNightTime(), seconds, seconds + 1); // single precision may land a hair above
    }

    [Theory]
    [InlineData(45, 60)]
    [InlineData(0, 600)]
    [InlineData(61, 61)]
    public void ALoadedDayIsNeverShorterThanAMinute(int fromContent, float length)
    {
        _clock.DayProgress01 = 3.25f;

        _clock.OnAfterLoad(fromContent);

        Assert.Equal((length, 0.25f), (_clock.DayTimeSeconds, _clock.DayProgress01));
    }

    [Fact]
    public void AnInteractionNeverLeadsBackIntoYesterday()
    {
        _clock.DayProgress01 = 0.3f;

        _clock.NotifyInteraction(12, 0.5f);

        Assert.Equal((0, 1, 12), (_clock.DayProgress01, _clock.DayIndex, _clock.LastInteractionRealTime));
    }
}
