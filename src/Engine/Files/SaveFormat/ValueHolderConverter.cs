using System.Text.Json;
using System.Text.Json.Serialization;

namespace SlimeFarm.Engine;

/// <summary>Writes an observable holder as its plain value.</summary>
sealed class ValueHolderConverter<THolder, T> : JsonConverter<THolder> where THolder : class
{
    static readonly Func<THolder, T> Get = typeof(THolder).GetProperty("Value")!.GetMethod!.CreateDelegate<Func<THolder, T>>();

    public override THolder Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        (THolder)Activator.CreateInstance(type, JsonSerializer.Deserialize<T>(ref reader, options))!;

    public override void Write(Utf8JsonWriter writer, THolder holder, JsonSerializerOptions options) =>
        JsonSerializer.Serialize(writer, Get(holder), options);
}

sealed class ValueHolderConverterFactory : JsonConverterFactory
{
    public override bool CanConvert(Type type) => type.IsDefined(typeof(SavedAsValueAttribute), inherit: false);

    public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options)
    {
        var held = type.GetProperty("Value")!.PropertyType;
        return (JsonConverter)Activator.CreateInstance(typeof(ValueHolderConverter<,>).MakeGenericType(type, held))!;
    }
}
