using System.Text.Json;
using System.Text.Json.Serialization;

namespace SlimeFarm;

/// <summary>The JSON of packs: plain, shallow records. Unlike a save it can name no type.</summary>
public static class PackJson
{
    static readonly JsonSerializerOptions Options = new()
    {
        MaxDepth = 8,
        IncludeFields = true,
        WriteIndented = true,
        RespectNullableAnnotations = true,
        Converters = { new JsonStringEnumConverter<EPackKind>(allowIntegerValues: false) },
    };

    public static T Read<T>(string json) where T : class =>
        JsonSerializer.Deserialize<T>(json, Options) ?? throw new JsonException("The text holds no record.");

    public static string Write(object record) => JsonSerializer.Serialize(record, Options);
}
