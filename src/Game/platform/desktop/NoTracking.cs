namespace SlimeFarm;

/// <summary>A platform that has no advertising identifier, and never asks for one.</summary>
public sealed class NoTracking : ITracking
{
    public event Action<ETrackingStatus>? Answered { add { } remove { } }

    public bool IsAvailable => false;

    public ETrackingStatus Status => ETrackingStatus.NOT_DETERMINED;

    public string AdvertisingId => "";

    public void RequestAuthorization() { }

    public void RegisterForAttribution() { }
}
