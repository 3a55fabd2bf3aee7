using System.Text.Json;

namespace SlimeFarm;

/// <summary>Talks JSON to the game's server. Every request ends in exactly one of its two callbacks.</summary>
public sealed partial class WebClient : IDisposable
{
    public const int MAX_RETRY_COUNT = 10;
    public const float RETRY_DELAY = 1;

    /// <summary>Failure codes beside the statuses of HTTP. A GET reports the first also when no answer came.</summary>
    public const int NotSent = -1, Cancelled = -2;

    static readonly int[] RETRYABLE_STATUS_CODES = [500, 502, 503, 504, 408, 429];

    readonly CancellationTokenSource _cancellation = new();
    readonly Dictionary<string, string> _serverMethodAddresses = [];
    string _host = "", _port = "", _prefixMethod = "";
    int _activeRequests;

    public static WebClient Instance => Services.TryGet<WebClient>(out var client) ? client : Services.Add(new WebClient());

    public static bool HasInstance => Services.TryGet<WebClient>(out _);

    public static string APIXKEY => PlatformSettings.GetKey("SLIMEFARM_SERVER_KEY");

    /// <summary>For those who wait for an answer.</summary>
    public CancellationToken CancellationToken => _cancellation.Token;

    /// <summary>Answers whether the action ran to its end; what it throws goes no further than the log.</summary>
    public static bool SafeExecute(Action action, string operationName)
    {
        try
        {
            action();
            return true;
        }
        catch (Exception e)
        {
            TellFailure(operationName, e);
            return false;
        }
    }

    public void Setup(string host, string port, string prefixMethod)
    {
        (_host, _port, _prefixMethod) = (host, port, prefixMethod);
        _serverMethodAddresses.Clear();
    }

    /// <summary>Empty without a host.</summary>
    public string BuildRequestUrl(string method)
    {
        if (_host == "")
            return "";
        var name = method.TrimStart('/');
        if (!_serverMethodAddresses.TryGetValue(name, out var url))
            _serverMethodAddresses[name] = url = $"{_host}{(_port == "" ? "" : ":")}{_port}/{_prefixMethod}{name}";
        return url;
    }

    /// <summary>One attempt.</summary>
    public void Get(string method, Action<string>? onSuccess, Action<int>? onFailed) =>
        Answer(SendGet(method), onSuccess, onFailed).Forget("Asking the server");

    public void Post(string method, object? data, Action<string>? onSuccess, Action<int>? onFailed) =>
        PostWithRetry(method, data, onSuccess, onFailed, retryCount: 0);

    public void PostOnce(string method, object? data, Action<string>? onSuccess, Action<int>? onFailed) =>
        PostWithRetry(method, data, onSuccess, onFailed, MAX_RETRY_COUNT);

    /// <param name="retryCount">The retries that count as used up.</param>
    public void PostWithRetry(string method, object? data, Action<string>? onSuccess, Action<int>? onFailed, int retryCount) =>
        Answer(SendPost(method, data, retryCount), onSuccess, onFailed).Forget("Posting to the server");

    /// <summary>For good: every later POST of this client fails at once.</summary>
    public void CancelAllRequests() => SafeExecute(_cancellation.Cancel, nameof(CancelAllRequests));

    public bool IsNetworkAvailable()
    {
        var isOnline = false;
        SafeExecute(() => isOnline = Services.Get<IDevice>().IsOnline, nameof(IsNetworkAvailable));
        return isOnline;
    }

    /// <summary>The POSTs that are on the wire.</summary>
    public int GetActiveRequestCount() => _activeRequests;

    public void Dispose() => CancelAllRequests();

    static void TellFailure(string operationName, Exception error) =>
        Log.Warning($"WebClient::SafeExecute - {operationName} 실패: {error.Message}");

    static HttpReply Failure(int code) => new(code, "");

    static async Task Answer(Task<HttpReply> request, Action<string>? onSuccess, Action<int>? onFailed)
    {
        var reply = Failure(NotSent);
        try
        {
            reply = await request;
        }
        catch (Exception e)
        {
            TellFailure(nameof(Send), e);
        }
        if (reply.IsSuccess)
            SafeExecute(() => onSuccess?.Invoke(reply.Body), nameof(onSuccess));
        else
            SafeExecute(() => onFailed?.Invoke(reply.Status), nameof(onFailed));
    }

    async Task<HttpReply> SendGet(string method)
    {
        var reply = await Send(HttpMethod.Get, method, "", CancellationToken.None);
        return reply.Status == 0 ? Failure(NotSent) : reply;
    }

    async Task<HttpReply> SendPost(string method, object? data, int retryCount)
    {
        if (string.IsNullOrEmpty(method))
            return Failure(NotSent);
        while (!_cancellation.IsCancellationRequested)
        {
            var reply = await Attempt(method, data == null ? "" : JsonSerializer.Serialize(data));
            if (retryCount >= MAX_RETRY_COUNT || !(reply.Status == 0 || RETRYABLE_STATUS_CODES.Contains(reply.Status)))
                return reply;
            await Clocks.Real.Delay(RETRY_DELAY * ++retryCount);
        }
        return Failure(Cancelled);
    }

    async Task<HttpReply> Attempt(string method, string body)
    {
        _activeRequests++;
        try
        {
            return await Send(HttpMethod.Post, method, body, CancellationToken);
        }
        finally
        {
            _activeRequests--;
        }
    }

    Task<HttpReply> Send(HttpMethod verb, string method, string body, CancellationToken abort)
    {
        var url = BuildRequestUrl(method);
        if (url != "")
            return Http.Instance.SendAsync(verb, url, body, Http.JsonInUtf8, APIXKEY == "" ? [] : [("x-api-key", APIXKEY)], abort);
        Log.Error("url is empty");
        return Task.FromResult(Failure(NotSent));
    }
}
