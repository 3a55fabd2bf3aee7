namespace SlimeFarm;

/// <summary>The version that the player can name when he asks for help.</summary>
public static class GameVersion
{
    const string Environment = "RELEASE";

    public static string FullVersion { get; } = $"{Environment} {typeof(GameVersion).Assembly.GetName().Version?.ToString(3)}";
}
