using System.Collections.Concurrent;
using System.Collections.Specialized;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace SlimeFarm.Game.Tests;

/// <summary>A real server on this machine. It notes every request and answers as the test has said.</summary>
sealed class LoopbackServer : IDisposable
{
    public const int Silence = 0;

    readonly HttpListener _listener = new();

    public LoopbackServer()
    {
        _listener.Prefixes.Add(Address + "/");
        _listener.Start();
        _ = Task.Run(Serve);
    }

    public string Address { get; } = FindFreeAddress();

    public ConcurrentQueue<Request> Requests { get; } = [];

    public int Status { get; set; } = 200;

    public string Body { get; set; } = "";

    public static string FindFreeAddress()
    {
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return $"http://{probe.LocalEndpoint}";
    }

    /// <summary>Runs frames that take no time, so that no time-out depends on how busy the machine is.</summary>
    public static void RunUntil(Func<bool> condition) => OtherThreads.Await(condition, static () => FrameLoop.Step(0));

    public void Dispose() => _listener.Abort();

    async Task Serve()
    {
        while (_listener.IsListening)
        {
            var context = await _listener.GetContextAsync();
            var (request, response, status) = (context.Request, context.Response, Status);
            using var reader = new StreamReader(request.InputStream);
            Requests.Enqueue(new Request($"{request.HttpMethod} {request.RawUrl}", request.Headers, await reader.ReadToEndAsync()));
            if (status == Silence)
                continue;
            (response.StatusCode, response.RedirectLocation) = (status, Address + "/elsewhere");
            response.Close(Encoding.UTF8.GetBytes(Body), willBlock: true);
        }
    }

    public sealed record Request(string Line, NameValueCollection Headers, string Body);
}
