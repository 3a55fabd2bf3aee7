namespace SlimeFarm;

/// <summary>Where the player's own files lie: saves, preferences and logs, each in a folder of its own.</summary>
public static class DataFolder
{
    /// <summary>Moves everything somewhere else, so that tests and two copies of the game never meet.</summary>
    public const string Variable = "SLIMEFARM_DATA";

    public static string Root { get; set; } = Find();

    public static string Preferences => Path.Combine(Root, "Preferences", "preferences.json");

    public static string Shared => Path.Combine(Root, "Shared");

    public static string Logs => Path.Combine(Root, "Logs");

    static string Find()
    {
        var chosen = Environment.GetEnvironmentVariable(Variable);
        return string.IsNullOrWhiteSpace(chosen)
            ? Path.Combine(
                Environment.GetFolderPath(
                    Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
                "SlimeFarm")
            : Path.GetFullPath(chosen);
    }
}
