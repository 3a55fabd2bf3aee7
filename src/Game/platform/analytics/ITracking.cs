namespace SlimeFarm;

/// <summary>Whether the player lets the game track him for advertising.</summary>
public enum ETrackingStatus { NOT_DETERMINED, RESTRICTED, DENIED, AUTHORIZED }

/// <summary>The system's own question about tracking; it answers on the main loop.</summary>
public interface ITracking
{
    event Action<ETrackingStatus>? Answered;

    bool IsAvailable { get; }

    ETrackingStatus Status { get; }

    string AdvertisingId { get; }

    void RequestAuthorization();

    void RegisterForAttribution();
}
