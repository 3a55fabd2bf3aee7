using System.Text.Json;

namespace SlimeFarm;

/// <summary>Reads the texts of a JSON object that came from outside.</summary>
static class JsonTexts
{
    /// <summary>Members of other kinds are left out. Null for the JSON null; what is no object fails.</summary>
    public static Dictionary<string, string>? Parse(string json) =>
        JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(json)?
            .Where(static member => member.Value.ValueKind == JsonValueKind.String)
            .ToDictionary(static member => member.Key, static member => member.Value.GetString()!);
}
