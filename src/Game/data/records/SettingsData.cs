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
}
