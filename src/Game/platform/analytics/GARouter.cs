namespace SlimeFarm;

/// <summary>Kinds of what happens in play that a maker may want to count.</summary>
public enum EGameAnalyticsCategory { GamePlay, Tutorial, Achievement, PlayerEvent }

/// <summary>Hands counts of play to the platform's analytics; without one they are dropped.</summary>
public static class GARouter
{
    public static void EventLog(EGameAnalyticsCategory category, string name, float? value = null)
    {
        if (!Services.TryGet<IAnalytics>(out var analytics) || !analytics.IsAvailable)
            return;
        try
        {
            analytics.LogEvent($"{category.ToString().ToLowerInvariant()}_{name}", value is { } number ? [new("value", number)] : []);
        }
        catch (Exception e)
        {
            Log.Exception(e, "Sending an analytics event");
        }
    }
}
