using System.Text.Json;
using System.Text.Json.Serialization;

namespace SlimeFarm.Engine;

/// <summary>Writes a point as [x, y].</summary>
sealed class VectorConverter : JsonConverter<Vector2>
{
    public override Vector2 Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        reader.Read();
        var x = reader.GetSingle();
        reader.Read();
        var y = reader.GetSingle();
        reader.Read();
        return new Vector2(x, y);
    }

    public override void Write(Utf8JsonWriter writer, Vector2 value, JsonSerializerOptions options)
    {
        writer.WriteStartArray();
        writer.WriteNumberValue(Finite(value.X));
        writer.WriteNumberValue(Finite(value.Y));
        writer.WriteEndArray();
    }

    /// <summary>One lost position must not cost the whole save.</summary>
    static float Finite(float part) => float.IsFinite(part) ? part : 0;
}
