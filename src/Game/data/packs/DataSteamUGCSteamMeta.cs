using System.Text.Json;

namespace SlimeFarm;

/// <summary>Which pack an entry of a list stands for.</summary>
public sealed record DataSteamUGCSteamMeta(ulong Id, EPackKind Kind)
{
    /// <summary>None for a text that cannot be read.</summary>
    public static DataSteamUGCSteamMeta? FromJson(string? json)
    {
        try
        {
            return string.IsNullOrEmpty(json) ? null : PackJson.Read<DataSteamUGCSteamMeta>(json);
        }
        catch (Exception e) when (e is JsonException or ArgumentException)
        {
            return null;
        }
    }
}
