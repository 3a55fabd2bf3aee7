using System.Text.Json;
using System.Text.Json.Serialization;

namespace SlimeFarm.Engine;

/// <summary>Writes a map whose keys are small structs as a list of [key, value], because a name can only be text.</summary>
sealed class StructMapConverter<TKey, TValue> : JsonConverter<Dictionary<TKey, TValue>> where TKey : struct
{
    public override Dictionary<TKey, TValue> Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        var map = new Dictionary<TKey, TValue>();
        while (reader.Read() && reader.TokenType == JsonTokenType.StartArray)
        {
            reader.Read();
            var key = JsonSerializer.Deserialize<TKey>(ref reader, options);
            reader.Read();
            map[key] = JsonSerializer.Deserialize<TValue>(ref reader, options) ?? throw new JsonException("A map holds a null.");
            reader.Read();
        }
        return map;
    }

    public override void Write(Utf8JsonWriter writer, Dictionary<TKey, TValue> map, JsonSerializerOptions options)
    {
        writer.WriteStartArray();
        foreach (var (key, value) in map)
        {
            writer.WriteStartArray();
            JsonSerializer.Serialize(writer, key, options);
            JsonSerializer.Serialize(writer, value, options);
            writer.WriteEndArray();
        }
        writer.WriteEndArray();
    }
}

sealed class StructMapConverterFactory : JsonConverterFactory
{
    public override bool CanConvert(Type type) =>
        type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Dictionary<,>)
        && type.GenericTypeArguments[0] is { IsValueType: true, IsPrimitive: false, IsEnum: false };

    public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options) =>
        (JsonConverter)Activator.CreateInstance(typeof(StructMapConverter<,>).MakeGenericType(type.GenericTypeArguments))!;
}
