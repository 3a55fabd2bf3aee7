namespace SlimeFarm.Game.Tests.Rules;

/// <summary>How days pass, while the player is there and while he is away.</summary>
[Collection("Loop")]
public sealed class DayNightTests
{
    readonly PlayedFarm _farm = new();

    [Theory]
    [InlineData(1, 0.3f)]
    [InlineData(29.9f, 1)]
    [InlineData(30, 1.3f)]
    [InlineData(120, 1.6f)]
    public void TimeHurriesWhenNothingIsDone(float idleSeconds, float speed)
    {
        using var loop = FrameLoop.Enter();
        var (system, clock) = Create();
        system.OnTick(0.1f, idleSeconds);
        Assert.Equal(speed * 0.1f / 600, clock.DayProgress01, 1e-7);
        Assert.Equal(speed, system.Speed);
    }

    [Fact]
    public void ANewDayIsToldBeforeItsDawn()
    {
        using var loop = FrameLoop.Enter();
        var (system, clock) = Create();
        clock.DayProgress01 = clock.GetDawnStart01() - 0.00001f;
        clock.OnAfterLoad(0);
        var heard = new List<string>();
        system.OnNewDay += day => heard.Add($"day {day}");
        system.OnPhaseChanged += (before, now, next) => heard.Add($"{before} {now} {next}");

        system.OnTick(0.1f, 60);

        Assert.Equal(["day 2", "Night Dawn Normal"], heard);
    }

    [Fact]
    public void MostSlimesSleepAtNightAndTheMorningSavesTheFarm()
    {
        using var loop = FrameLoop.Enter();
        var slimes = Enumerable.Range(0, 12).Select(i => _farm.AddSlime(x: i * 0.1f)).ToArray();
        var clock = _farm.Player.InGameTime;
        SetTime(clock, clock.GetNightStart01() - 0.0001f);
        PlayedFarm.Pass(5);

        Assert.InRange(slimes.Count(IsAsleep), 5, 12);
        Assert.All(slimes, slime => Assert.Equal(0.25f, slime.BuffController.GetTotalContentModifier("MoveSpeed")));

        var savedAt = _farm.Stage.SaveFileProperies!.SaveDateTime;
        Clocks.Wall = new Later();
        SetTime(clock, 0.9999f);
        PlayedFarm.Pass(5);
        Assert.True(_farm.Stage.SaveFileProperies.SaveDateTime > savedAt);
        Assert.True(slimes.Count(IsAsleep) < 12);
    }

    [Theory]
    [InlineData(0, 0.2f, 0.2f, 1)]
    [InlineData(-50, 0.2f, 0.2f, 1)]
    [InlineData(300, 0.2f, 0.7f, 1)]
    [InlineData(300, 0.7f, 0.2f, 2)] // the night has ended meanwhile
    [InlineData(300, 0.95f, 0.45f, 1)] // it had ended before
    [InlineData(300_000, 0.7f, 0, 2)]
    public void TimeAwayMovesTheClockOnByADayAtMost(double seconds, float before, float after, int day)
    {
        using var loop = FrameLoop.Enter();
        SetTime(_farm.Player.InGameTime, before);

        _farm.Logic.ProcessOfflineTime(seconds);

        Assert.Equal(after, _farm.Player.InGameTime.DayProgress01, 1e-5);
        Assert.Equal(day, _farm.Player.InGameTime.DayIndex);
    }

    [Fact]
    public void AFarmComesBackEvenIfTheContentHasNoLengthOfDay()
    {
        using var loop = FrameLoop.Enter();
        _farm.Stage.Data.MasterData.StageEnvData.Default.DayTimeSeconds = -1;
        SetTime(_farm.Player.InGameTime, 0); // a tick may have passed while the farm was entered

        _farm.Logic.ProcessOfflineTime(300);

        Assert.Equal(0.5f, _farm.Player.InGameTime.DayProgress01, 1e-5);
    }

    static bool IsAsleep(StageActor_Slime slime) => slime.CommandRunner.CurrentCommand is SleepCommandForDuration;

    static void SetTime(GameStageDataPlayer_InGameTime clock, float progress)
    {
        clock.DayProgress01 = progress;
        clock.OnAfterLoad(0);
    }

    static (DayNightSystem System, GameStageDataPlayer_InGameTime Clock) Create()
    {
        var clock = new GameStageDataPlayer_InGameTime();
        clock.Initialize(600);
        var system = new DayNightSystem();
        system.Setup(clock);
        return (system, clock);
    }

    sealed class Later : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => System.GetUtcNow().AddHours(1);
    }
}
