/*
 * Asks the system for tracking consent and holds the outcome in static properties, which outlive
 * any one instance. A request either finishes at once, when the system already has an answer, or
 * waits for the Answered event. IsDoneRequestTracking turns true on both paths, so callers can
 * poll it.
 */
namespace SlimeFarm;

/// <summary>Lets the system ask whether the player may be tracked, and keeps the answer. The identifier never goes into the log.</summary>
public sealed class AttPermissionRequest
{
    readonly ITracking _tracking;

    public AttPermissionRequest(ITracking tracking)
    {
        (Instance, _tracking) = (this, tracking);
        tracking.RegisterForAttribution();
    }

    public static AttPermissionRequest? Instance { get; private set; }

    public static ETrackingStatus Status { get; private set; }

    public static string IDFA { get; private set; } = "";

    public static bool IsDoneRequestTracking { get; private set; }

    public void RequestTrackingAuthorization()
    {
        IsDoneRequestTracking = false;
        // Removing the handler before adding it keeps one subscription however often the request
        // is repeated.
        _tracking.Answered -= OnAuthorizationRequestDone;
        _tracking.Answered += OnAuthorizationRequestDone;
        Status = _tracking.Status;
        Log.Info($"Current authorization status: {Status}");
        // A decision already made raises no question here, so the identifier is read straight
        // away.
        if (Status != ETrackingStatus.NOT_DETERMINED)
        {
            (IDFA, IsDoneRequestTracking) = (_tracking.AdvertisingId, true);
            return;
        }
        Log.Info("Requesting authorization...");
        _tracking.RequestAuthorization();
    }

    internal static void Reset() => (Instance, Status, IDFA, IsDoneRequestTracking) = (null, ETrackingStatus.NOT_DETERMINED, "", false);

    void OnAuthorizationRequestDone(ETrackingStatus status)
    {
        (IDFA, Status, IsDoneRequestTracking) = (_tracking.AdvertisingId, status, true);
        Log.Info($"AuthorizationStatus: {status}");
    }
}
