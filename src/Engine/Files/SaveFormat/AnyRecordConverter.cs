using System.Collections;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace SlimeFarm.Engine;

/// <summary>Writes a record whose class is not fixed as { "its save name": its members }, and brings it back as that class.</summary>
sealed class AnyRecordConverter<T> : JsonConverter<T> where T : class
{
    public override T? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        reader.Read();
        var name = reader.GetString()!;
        reader.Read();
        object? record = SaveNames.Types.TryGetValue(name, out var found)
            ? JsonSerializer.Deserialize(ref reader, found, options)
            : new UnknownRecord(name, JsonElement.ParseValue(ref reader));
        reader.Read();
        return record as T;
    }

    public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options)
    {
        writer.WriteStartObject();
        if (value is UnknownRecord unknown)
        {
            writer.WritePropertyName(unknown.Name);
            unknown.Content.WriteTo(writer);
        }
        else
        {
            writer.WritePropertyName(SaveNames.Of(value.GetType()));
            JsonSerializer.Serialize(writer, value, value.GetType(), options);
        }
        writer.WriteEndObject();
    }
}

sealed class AnyRecordConverterFactory : JsonConverterFactory
{
    public override bool CanConvert(Type type) =>
        type == typeof(object) || (type.IsAbstract && !typeof(IEnumerable).IsAssignableFrom(type));

    public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options) =>
        (JsonConverter)Activator.CreateInstance(typeof(AnyRecordConverter<>).MakeGenericType(type))!;
}

/// <summary>A record of a class that only a newer game knows. It is kept as it is and written back.</summary>
sealed record UnknownRecord(string Name, JsonElement Content);

/// <summary>The classes behind the names of <see cref="SaveNameAttribute"/>, from every assembly that uses the engine.</summary>
static class SaveNames
{
    public static readonly Dictionary<string, Type> Types = AppDomain.CurrentDomain.GetAssemblies()
        .Where(assembly => assembly.GetReferencedAssemblies().Any(name => name.Name == typeof(SaveNames).Assembly.GetName().Name))
        .SelectMany(assembly => assembly.GetTypes())
        .Where(type => type.IsDefined(typeof(SaveNameAttribute), inherit: false))
        .ToDictionary(type => Of(type));

    public static string Of(Type type) =>
        type.GetCustomAttribute<SaveNameAttribute>(inherit: false)?.Name
        ?? throw new InvalidOperationException($"{type.Name} needs a [SaveName] to be saved where any record may stand.");
}
