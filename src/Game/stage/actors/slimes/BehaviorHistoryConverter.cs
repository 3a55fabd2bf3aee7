using System.Text.Json;
using System.Text.Json.Serialization;

namespace SlimeFarm;

/// <summary>
/// Writes what a slime did as [behaviour, score], with a score below 0 for a failure: every slime has a hundred of them, also those that
/// have left. Nobody asks for the time. The first version wrote every member by its name.
/// </summary>
sealed class BehaviorHistoryConverter : JsonConverter<BehaviorHistroy>
{
    public override BehaviorHistroy Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        if (reader.TokenType == JsonTokenType.StartObject)
        {
            var (behavior, success, weight) = JsonSerializer.Deserialize<Named>(ref reader, options);
            return new BehaviorHistroy(behavior, success, 0, Math.Max(1, weight));
        }
        reader.Read();
        var kind = (EBehaviorType)reader.GetInt32();
        reader.Read();
        var score = reader.GetInt32();
        reader.Read();
        return new BehaviorHistroy(kind, score > 0, 0, Math.Abs(score));
    }

    public override void Write(Utf8JsonWriter writer, BehaviorHistroy deed, JsonSerializerOptions options)
    {
        writer.WriteStartArray();
        writer.WriteNumberValue((int)deed.BehaviorType);
        writer.WriteNumberValue(deed.Success ? deed.Score : -deed.Score);
        writer.WriteEndArray();
    }

    readonly record struct Named(EBehaviorType BehaviorType, bool Success, int Score = 1);
}
