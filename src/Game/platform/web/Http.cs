using System.Net.Http.Headers;
using System.Text;

namespace SlimeFarm;

/// <summary>What a server answered; status 0 when no answer came.</summary>
public readonly record struct HttpReply(int Status, string Body)
{
    public bool IsSuccess => Status is (>= 200 and < 300) or 304;
}

/// <summary>The one way onto the network. It is made by the first request, and its answers arrive on the main loop.</summary>
public sealed class Http(HttpMessageHandler handler) : IDisposable
{
    public const string JsonInUtf8 = "application/json; charset=UTF-8";

    public static readonly TimeSpan CONNECTION_TIMEOUT = TimeSpan.FromSeconds(10);
    public static readonly TimeSpan REQUEST_TIMEOUT = TimeSpan.FromSeconds(10);
    public static readonly TimeSpan KEEP_ALIVE_TIMEOUT = TimeSpan.FromSeconds(10);

    /// <summary>A longer answer counts as none: no server may fill the memory.</summary>
    const int LongestAnswer = 1 << 20;

    readonly HttpClient _client = new(handler) { MaxResponseContentBufferSize = LongestAnswer };

    public static Http Instance => Services.TryGet<Http>(out var http) ? http : Services.Add(new Http(new SocketsHttpHandler
    {
        AllowAutoRedirect = false, // a key in a header would follow to any host
        UseCookies = false,
        ConnectTimeout = CONNECTION_TIMEOUT,
        PooledConnectionIdleTimeout = KEEP_ALIVE_TIMEOUT,
    }));

    /// <summary>Fails only when the request cannot be made; a time-out, an abort and a dead connection are no answer.</summary>
    public async Task<HttpReply> SendAsync(
        HttpMethod verb, string url, string body, string contentType, (string, string)[] headers, CancellationToken abort = default)
    {
        using var request = new HttpRequestMessage(verb, url) { Content = new ByteArrayContent(Encoding.UTF8.GetBytes(body)) };
        if (request.RequestUri is not { IsAbsoluteUri: true } address || (address.Scheme != Uri.UriSchemeHttps && !address.IsLoopback))
            throw new InvalidOperationException("Keys and tokens leave this machine by HTTPS only.");
        request.Content.Headers.ContentType = MediaTypeHeaderValue.Parse(contentType);
        request.Headers.ConnectionClose = true;
        foreach (var (name, value) in headers)
        {
            if (value.Any(char.IsControl) || !request.Headers.TryAddWithoutValidation(name, value)) // Add quotes what it refuses
                throw new FormatException($"The header '{name}' cannot be sent.");
        }
        using var timeOut = new CancellationTokenSource(REQUEST_TIMEOUT, Clocks.Real);
        using var either = CancellationTokenSource.CreateLinkedTokenSource(timeOut.Token, abort);
        try
        {
            using var response = await _client.SendAsync(request, either.Token);
            return new HttpReply((int)response.StatusCode, Encoding.UTF8.GetString(await response.Content.ReadAsByteArrayAsync()));
        }
        catch (Exception e) when (e is HttpRequestException or OperationCanceledException)
        {
            return new HttpReply(0, "");
        }
    }

    public void Dispose() => _client.Dispose();
}
