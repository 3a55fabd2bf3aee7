using static SlimeFarm.Game.Tests.LoopbackServer;

namespace SlimeFarm.Game.Tests;

[Collection("Loop")]
public sealed class WebTests : PlatformFixture
{
    readonly List<object> _answers = [];

    static WebClient Client => WebClient.Instance;

    [Fact]
    public void ChannelsAreAskedForWithTheKeyAndTheDevicesLanguage() => WithKey("SLIMEFARM_SERVER_KEY", "secret-key", () =>
    {
        using var loop = FrameLoop.Enter();
        using var server = new LoopbackServer { Body = "채널" };
        var api = new ManagerWebClientAPI(server.Address);
        RunUntil(() => server.Requests.Count == 1);
        api.LoadChannels(_answers.Add, code => _answers.Add(code));
        RunUntil(() => _answers.Count > 0);

        Assert.Equal(["채널"], _answers);
        Assert.Equal(["GET /gateway/ping", "POST /gateway/api/v1/channels"], server.Requests.Select(request => request.Line));
        Assert.All(server.Requests, request => Assert.Equal(
            ("secret-key", "application/json; charset=UTF-8"), (request.Headers["x-api-key"], request.Headers["Content-Type"])));
        Assert.Equal(
            """{"langType":"ko","version":"1","os":"ruv","scope":"live","identifier":"farm","systemLangType":"Korean","source":"True"}""",
            server.Requests.Last().Body);
    });

    [Theory]
    [InlineData(500, 11), InlineData(502, 11), InlineData(503, 11), InlineData(504, 11), InlineData(408, 11), InlineData(429, 11)]
    [InlineData(404, 1), InlineData(307, 1)]
    public void APostIsRetriedEverMoreSlowlyWhileTheServerIsInTrouble(int status, int attempts)
    {
        using var loop = FrameLoop.Enter();
        using var server = Connect(status);
        Clocks.Scaled.Scale = 0;
        Post();
        for (var retry = 1; retry < attempts; retry++)
        {
            RunUntil(() => Client.GetActiveRequestCount() == 0);
            Pass(retry - 0.25f);
            Assert.Equal((retry, 0), (server.Requests.Count, Client.GetActiveRequestCount()));
            Pass(0.25f);
            RunUntil(() => server.Requests.Count > retry);
        }
        RunUntil(() => _answers.Count > 0);
        Pass(20);

        Assert.Equal([status], _answers);
        Assert.Equal(attempts, server.Requests.Count);
        Assert.Null(server.Requests.First().Headers["x-api-key"]);
    }

    [Fact]
    public void ASilentServerTimesOutAndANewHostIsUsedAtOnce()
    {
        using var loop = FrameLoop.Enter();
        using var server = Connect(Silence);
        Client.PostOnce("a", null, _answers.Add, code => _answers.Add(code));
        RunUntil(() => server.Requests.Count == 1);
        Pass(9.75f);
        Assert.Equal(1, Client.GetActiveRequestCount());
        Pass(0.25f);
        RunUntil(() => _answers.Count == 1);

        Client.Setup(FindFreeAddress(), "", "");
        Client.Get("a", _answers.Add, code => _answers.Add(code));
        RunUntil(() => _answers.Count == 2);
        Assert.Equal([0, -1], _answers);
        Assert.Single(server.Requests);
    }

    [Fact]
    public void CancellingEndsWhatIsOnTheWireAndAllThatFollows()
    {
        using var loop = FrameLoop.Enter();
        using var server = Connect(Silence);
        Post();
        RunUntil(() => server.Requests.Count == 1);
        Client.CancelAllRequests();
        RunUntil(() => Client.GetActiveRequestCount() == 0);
        Pass(2);
        Post();

        Assert.Equal([-2, -2], _answers);
        Assert.Single(server.Requests);
    }

    [Fact]
    public void WhatCannotBeSentIsAnsweredAllTheSame()
    {
        using var loop = FrameLoop.Enter();
        Post();
        using var server = Connect(200);
        Post(method: "");
        Post(data: float.NaN);
        Client.Setup("no address", "", "");
        Post();
        RunUntil(() => _answers.Count == 4);

        Assert.Equal([-1, -1, -1, -1], _answers);
        Assert.Empty(server.Requests);
    }

    [Theory]
    [InlineData("https://farm.example", "secret-key", 10, 1, "sent"), InlineData("https://farm.example", "secret-key", 2_000_000, 1, 0)]
    [InlineData("http://farm.example", "secret-key", 10, 0, -1), InlineData("https://farm.example", "secret\r\nHost: x", 10, 0, -1)]
    public void AKeyTravelsOnlySafelyAndAnAnswerHasItsLimit(string host, string key, int length, int requests, object answer) =>
        WithKey("SLIMEFARM_SERVER_KEY", key, () =>
        {
            using var loop = FrameLoop.Enter();
            var wire = new Wire(length);
            Services.Add(new Http(wire));
            Client.Setup(host, "", "");
            Client.PostOnce("a", null, _ => _answers.Add("sent"), code => _answers.Add(code));
            RunUntil(() => _answers.Count > 0);

            Assert.Equal((requests, answer), (wire.Requests, _answers.Single()));
        });

    [Theory]
    [InlineData(200, """{"oldSub":"secret-old","enginePlayerId":"secret-id","n":1}""", true, "secret-old", "secret-id")]
    [InlineData(200, """{"oldSub":"secret-old"}""", true, "secret-old", null)]
    [InlineData(200, "null", false, null, null), InlineData(200, "<html>", false, null, null), InlineData(403, "{}", false, null, null)]
    public void AMigrationNeverThrows(int status, string body, bool success, string? oldSub, string? playerId)
    {
        using var loop = FrameLoop.Enter();
        var api = new ManagerWebClientAPI("");
        Assert.False(Done(api.AppleSignInMigration("new", null)).Success);
        using var server = Connect(status);
        server.Body = body;

        Assert.Equal((success, oldSub, playerId), Done(api.AppleSignInMigration("new", null)));
        Assert.Equal("""{"newSub":"new","transferSub":""}""", server.Requests.Single().Body);
    }

    [Fact]
    public void TheBridgeGetsItsMessageAndOnlyTheLogHearsOfARefusal()
    {
        using var loop = FrameLoop.Enter();
        using var server = new LoopbackServer { Status = 401, Body = "wrong key secret-key" };
        DiscordMessageFetcher.Initialize(server.Address, "1", "secret-key");
        Done(DiscordMessageFetcher.SendGameChatMessage(new("", "a\nb", "me")));

        var (line, headers, body) = server.Requests.Single();
        Assert.Equal(("POST /internal/chat-events", """{"channelId":"","message":"a\nb","sender":"me"}"""), (line, body));
        Assert.Equal(("secret-key", "application/json"), (headers["x-api-key"], headers["Content-Type"]));
        Assert.Contains("Failed: 401 - wrong key ***", Logged);
    }

    [Fact]
    public void TheCipherAgreesWithOthersAndRefusesBadKeys() => WithKey("SLIMEFARM_CIPHER_IV", "12345678", () =>
    {
        using var loop = FrameLoop.Enter();
        const string key = "abcdefghijklmnop";
        Assert.Equal("+0/1ttU9WjP4K0/yVnwLTw==", WebClient.Encrypt("슬라임", key));
        Assert.Equal("슬라임", WebClient.Decrypt("+0/1ttU9WjP4K0/yVnwLTw==", key));
        Assert.Equal("", WebClient.Encrypt("", key));
        Assert.Null(WebClient.Encrypt("a", key[1..]));
        Assert.Null(WebClient.Decrypt("no Base64!", key));
        Assert.False(WebClient.ValidateEncryptionKey("abcdefghabcdefgh"));
    });

    static LoopbackServer Connect(int status)
    {
        var server = new LoopbackServer { Status = status };
        Client.Setup(server.Address, "", "gateway/");
        return server;
    }

    void Post(string method = "a", object? data = null) => Client.Post(method, data, _answers.Add, code => _answers.Add(code));

    /// <summary>Stands for a server on another machine, whose answers are so long.</summary>
    sealed class Wire(int length) : HttpMessageHandler
    {
        public int Requests { get; private set; }

        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            Requests++;
            return Task.FromResult(new HttpResponseMessage { Content = new StreamContent(new MemoryStream(new byte[length])) });
        }
    }
}
