namespace SlimeFarm;

/// <summary>What the outside services are set up with: addresses and ids from the content, keys from the environment.</summary>
static class PlatformSettings
{
    public static SettingsData Current => Services.Get<MasterData>().DefaultSettings;

    /// <summary>Keys are never part of what players are handed. Empty when it is not set.</summary>
    public static string GetKey(string variable) => Environment.GetEnvironmentVariable(variable) ?? "";
}
