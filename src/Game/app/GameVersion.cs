namespace SlimeFarm;

/// <summary>The version that the player can name when he asks for help.</summary>
public static class GameVersion
{
    static readonly string? Number = typeof(GameVersion).Assembly.GetName().Version?.ToString(3);

    public static string FullVersion => $"{GameLocalization.Get("Panel", "Title.Release")} {Number}";
}
