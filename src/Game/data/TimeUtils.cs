namespace SlimeFarm;

/// <summary>Times as the player reads them.</summary>
public static class TimeUtils
{
    /// <summary>"04:09", and "01:04:09" from an hour on.</summary>
    public static string GetRemainTimeString(int seconds)
    {
        seconds = Math.Max(0, seconds);
        var hours = seconds >= 3600 ? $"{seconds / 3600:00}:" : "";
        return $"{hours}{seconds / 60 % 60:00}:{seconds % 60:00}";
    }

    /// <summary>"01h 04m 09s", for what may last long: nobody has to guess the units there.</summary>
    public static string GetRemainTimeStringLocalized(int seconds)
    {
        seconds = Math.Max(0, seconds);
        var hours = seconds >= 3600 ? $"{seconds / 3600:00}{GameLocalization.GetDefault("Hour(h)")} " : "";
        var minutes = seconds >= 60 ? $"{seconds / 60 % 60:00}{GameLocalization.GetDefault("Minute(m)")} " : "";
        return $"{hours}{minutes}{seconds % 60:00}{GameLocalization.GetDefault("Second(s)")}";
    }

    /// <summary>"3 d ago": the largest whole unit since then.</summary>
    public static string GetPassedTime(DateTime time)
    {
        var passed = Clocks.LocalNow - time;
        if (passed.TotalDays >= 1)
            return Ago("days ago", passed.TotalDays);
        if (passed.TotalHours >= 1)
            return Ago("hours ago", passed.TotalHours);
        return passed.TotalMinutes >= 1 ? Ago("minutes ago", passed.TotalMinutes) : GameLocalization.GetDefault("justnow");

        static string Ago(string unit, double count) => GameLocalization.GetDefault(unit, new TextArgs { ["count"] = (int)count });
    }
}
