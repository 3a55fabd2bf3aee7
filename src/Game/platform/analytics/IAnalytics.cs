namespace SlimeFarm;

/// <summary>A named value of an analytics event.</summary>
public readonly record struct AnalyticsParameter(string Name, object Value);

/// <summary>The service that counts what happens in play.</summary>
public interface IAnalytics
{
    /// <summary>The status of a device that has all that the service needs.</summary>
    const string Available = "available";

    bool IsAvailable { get; }

    /// <summary>Checks what the service needs on this device, mends what it can, and answers the status.</summary>
    Task<string> CheckDependenciesAsync();

    void SetUserId(string userId);

    void LogEvent(string name, IReadOnlyList<AnalyticsParameter> parameters);
}
