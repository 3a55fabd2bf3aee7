/*
 * Accepts events and drops them, so AnalyticsService.Log can call it without first checking
 * IsAvailable.
 */
namespace SlimeFarm;

/// <summary>A platform that reports to nobody.</summary>
public sealed class NoAnalytics : IAnalytics
{
    public bool IsAvailable => false;

    public Task<string> CheckDependenciesAsync() => Task.FromResult("not available");

    public void SetUserId(string userId) { }

    public void LogEvent(string name, IReadOnlyList<AnalyticsParameter> parameters) { }
}
