namespace SlimeFarm;

/// <summary>What a new player starts with, and the addresses behind the support page; an empty one hides its button.</summary>
public sealed class PlayerData : Record
{
    public string PlayerName { get; set; } = "";

    public Dictionary<EItemType, int> Inventory { get; set; } = [];

    public string DiscodeURL { get; set; } = "";

    public string StoveCommunityURL { get; set; } = "";

    public string SteamCommunityURL { get; set; } = "";

    public string KakaoOpenChatURL { get; set; } = "";

    public string DiscodeBridgeURL { get; set; } = "";

    public string DiscodeBridgePort { get; set; } = "";
}
