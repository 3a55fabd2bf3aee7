namespace SlimeFarm;

/// <summary>Times as the player reads them.</summary>
public static class TimeUtils
{
    /// <summary>"04:09", and "01:04:09" from an hour on: every length of time is written so.</summary>
    public static string GetRemainTimeString(int seconds)
    {
        seconds = Math.Max(0, seconds);
        var hours = seconds >= 3600 ? $"{seconds / 3600:00}:" : "";
        return $"{hours}{seconds / 60 % 60:00}:{seconds % 60:00}";
    }

    /// <summary>"3 days ago": the largest whole unit since then, joined with its word.</summary>
    public static string GetPassedTime(DateTime time, string days, string hours, string minutes, string justNow)
    {
        var passed = Clocks.LocalNow - time;
        if (passed.TotalDays >= 1)
            return $"{(int)passed.TotalDays} {days}";
        if (passed.TotalHours >= 1)
            return $"{(int)passed.TotalHours} {hours}";
        return passed.TotalMinutes >= 1 ? $"{(int)passed.TotalMinutes} {minutes}" : justNow;
    }
}
