using System.Text.Json;

namespace SlimeFarm;

/// <summary>Posts to the chat bridge, a relay between the game and its community.</summary>
public static class DiscordMessageFetcher
{
    static string _bridgeUrl = "", _apiKey = "";

    /// <summary>The members are named as the bridge reads them.</summary>
    public sealed record DiscordChat(string channelId, string message, string sender);

    /// <summary>Something that happened to a shared decoration.</summary>
    public sealed record DiscordDecoItemEvent(
        string appId, string eventType, string title, string contentId, string contentName, string registeredBy, string utc);

    /// <summary>Only kept: the bridge's address names its port itself.</summary>
    public static string BridgePort { get; private set; } = "";

    public static void Initialize(string? bridgeUrl, string? port, string? apiKey) =>
        (_bridgeUrl, BridgePort, _apiKey) = (bridgeUrl ?? "", port ?? "", apiKey ?? "");

    public static bool ValidateInitialized()
    {
        if (_bridgeUrl == "")
            Log.Error("DiscordMessageFetcher: Initialize()가 호출되지 않았습니다.");
        return _bridgeUrl != "";
    }

    /// <summary>This platform has no shop that would vouch for the player.</summary>
    public static Task<string> GetWebApiTicketAsync() => Task.FromResult("");

    /// <summary>One attempt; only the log hears of a failure.</summary>
    public static async Task SendGameChatMessage(DiscordChat body)
    {
        if (!ValidateInitialized())
            return;
        try
        {
            var (url, json) = (_bridgeUrl + "/internal/chat-events", JsonSerializer.Serialize(body));
            var reply = await Http.Instance.SendAsync(HttpMethod.Post, url, json, "application/json", [("x-api-key", _apiKey)]);
            if (!reply.IsSuccess)
                Log.Error($"Failed: {reply.Status} - {(_apiKey == "" ? reply.Body : reply.Body.Replace(_apiKey, "***"))}");
        }
        catch (Exception e)
        {
            Log.Error("Failed to send message to bridge: " + e.Message);
        }
    }
}
