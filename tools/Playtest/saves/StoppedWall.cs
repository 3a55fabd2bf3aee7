namespace SlimeFarm.Playtest;

/// <summary>A clock on the wall that always shows the same time.</summary>
public sealed class StoppedWall(DateTime now) : TimeProvider
{
    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

    public override DateTimeOffset GetUtcNow() => new(now.Ticks, TimeSpan.Zero);
}
