namespace SlimeFarm;

/// <summary>What the providers of all formats share: an ad unit, and at most one load that waits for its time.</summary>
public abstract class MediationAdsProvider
{
    IDisposable? _reload;

    public string ADID { get; private set; } = "";

    protected static bool IsOnline => Services.Get<IDevice>().IsOnline;

    public void SetADID(string? id)
    {
        if (!string.IsNullOrEmpty(id))
            ADID = id;
    }

    protected void LoadLater(float seconds, Action load)
    {
        CancelLaterLoad();
        _reload = Clocks.Real.After(seconds, load);
    }

    protected void CancelLaterLoad() => _reload?.Dispose();
}
