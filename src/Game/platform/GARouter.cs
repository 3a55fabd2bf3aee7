namespace SlimeFarm;

/// <summary>Kinds of what happens in play that a maker may want to count.</summary>
public enum EGameAnalyticsCategory { GamePlay, Tutorial, Achievement, PlayerEvent }

/// <summary>Where counts of play would leave the machine. Nothing leaves it: this game reports to nobody.</summary>
public static class GARouter
{
    public static void EventLog(EGameAnalyticsCategory category, string name, float? value = null) { }
}
