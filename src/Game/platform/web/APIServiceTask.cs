namespace SlimeFarm;

/// <summary>A call of the server that waits for its turn, and how the wait is to be shown.</summary>
public sealed class APIServiceTask(
    string method, Dictionary<string, object?>? data, Action<object?, object?>? callback, bool showLoading, bool visibleLoadingBar)
{
    public string Method { get; } = method ?? throw new ArgumentNullException(nameof(method));

    public Dictionary<string, object?>? Data => data;

    public Action<object?, object?>? Callback => callback;

    public bool ShowLoading => showLoading;

    public bool VisibleLoadingBar => visibleLoadingBar;
}
