namespace SlimeFarm;

/// <summary>Addresses and ids of services outside the game; an empty one switches its service off.</summary>
public sealed class SettingsData : Record
{
    public string StorePageURL { get; set; } = "";

    /// <summary>A mail link: "mailto:" and the address.</summary>
    public string SupportMail { get; set; } = "";

    public string WebsiteURL { get; set; } = "";

    /// <summary>Leaderboard that counts the days of a farm.</summary>
    public string DayCountLeaderboardId { get; set; } = "";

    public string OwnedSlimeLeaderboardId { get; set; } = "";

    /// <summary>Leaderboard of the slime book's completion over all rarities, in percent.</summary>
    public string CollectionLeaderboardId { get; set; } = "";

    /// <summary>Leaderboard of the discovered species, in percent.</summary>
    public string DiscoveredSlimeLeaderboardId { get; set; } = "";

    public string StageEntryAchievementId { get; set; } = "";

    /// <summary>Scheme and host of the game's server, without a slash at the end.</summary>
    public string ServerURL { get; set; } = "";

    /// <summary>Scheme and host of the authentication service, for the sign-in codes.</summary>
    public string AuthenticationURL { get; set; } = "";

    /// <summary>Name of the header that tells the authentication service its environment.</summary>
    public string AuthenticationEnvironmentHeader { get; set; } = "";

    public string CloudProjectId { get; set; } = "";

    public string BannerAdUnitId { get; set; } = "";

    public string RewardAdUnitId { get; set; } = "";

    public string InterstitialAdUnitId { get; set; } = "";

    public string RewardInterstitialAdUnitId { get; set; } = "";

    /// <summary>Devices that are shown test advertisements.</summary>
    public List<string> TestDeviceIds { get; set; } = [];
}
