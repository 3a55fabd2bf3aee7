namespace SlimeFarm;

/// <summary>Times as the player reads them.</summary>
public static class TimeUtils
{
    /// <summary>"04:09", and "01:04:09" from an hour on.</summary>
    public static string GetRemainTimeString(int seconds) =>
        seconds < 1 ? "00:00" : seconds < 3600 ? $"{seconds / 60:00}:{seconds % 60:00}" : GetRemainTimeString_13(seconds);

    /// <summary>"01h 02m 05s" with the given suffixes; hours and minutes are left out while they are 0.</summary>
    public static string GetRemainTimeString(int seconds, string hour, string minute, string second)
    {
        if (seconds < 0)
            return $"00{hour}00{minute}00{second}";
        var hours = seconds >= 3600 ? $"{seconds / 3600:00}{hour} " : "";
        var minutes = seconds >= 60 ? $"{seconds / 60 % 60:00}{minute} " : "";
        return $"{hours}{minutes}{seconds % 60:00}{second}";
    }

    /// <summary>"01h 02m 05s" in the player's language.</summary>
    public static string GetRemainTimeStringLocalized(int seconds)
    {
        return GetRemainTimeString(seconds, Word("Hour(h)"), Word("Minute(m)"), Word("Second(s)"));

        static string Word(string key) => GameLocalization.GetDefault(key);
    }

    /// <summary>"12:34:56"; hours are left out while they are 0.</summary>
    public static string GetRemainTimeString_13(int seconds)
    {
        if (seconds < 0)
            return "00:00:00";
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
