namespace SlimeFarm;

/// <summary>Readies the platform's analytics and knows its standard events. The game's own go through <see cref="GARouter"/>.</summary>
public static class AnalyticsService
{
    /// <summary>The device has all that the service needs.</summary>
    public static bool IsReady { get; private set; }

    static IAnalytics Analytics => Services.Get<IAnalytics>();

    public static void Initialize()
    {
        if (Analytics.IsAvailable)
            CheckDependencies().Forget("Starting the analytics");
    }

    public static void Login() => Log("login");

    public static void SignUp() => Log("sign_up");

    /// <summary>The service counts the starts by itself.</summary>
    public static void AppOpen() { }

    public static void Log(string eventString, params AnalyticsParameter[] parameters) => Analytics.LogEvent(eventString, parameters);

    internal static void Reset() => IsReady = false;

    static async Task CheckDependencies()
    {
        var status = await Analytics.CheckDependenciesAsync();
        IsReady = status == IAnalytics.Available;
        if (!IsReady)
            Engine.Log.Error($"The analytics cannot run on this device: {status}");
    }
}
