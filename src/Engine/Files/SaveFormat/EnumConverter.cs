using System.Globalization;
using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace SlimeFarm.Engine;

/// <summary>Writes enum values and keys as their numbers: a member may be renamed, and one from a newer game survives.</summary>
sealed class EnumConverter<T> : JsonConverter<T> where T : struct, Enum
{
    public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => From(reader.GetInt64());

    public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) => writer.WriteNumberValue(Number(value));

    public override T ReadAsPropertyName(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        From(long.Parse(reader.GetString()!, CultureInfo.InvariantCulture));

    public override void WriteAsPropertyName(Utf8JsonWriter writer, T value, JsonSerializerOptions options)
    {
        Span<char> digits = stackalloc char[20];
        Number(value).TryFormat(digits, out var length, provider: CultureInfo.InvariantCulture);
        writer.WritePropertyName(digits[..length]);
    }

    static T From(long number)
    {
        if (Unsafe.SizeOf<T>() != sizeof(int))
            return (T)Enum.ToObject(typeof(T), number);
        var value = (int)number;
        return Unsafe.As<int, T>(ref value);
    }

    static long Number(T value) =>
        Unsafe.SizeOf<T>() == sizeof(int) ? Unsafe.As<T, int>(ref value) : Convert.ToInt64(value, CultureInfo.InvariantCulture);
}

sealed class EnumConverterFactory : JsonConverterFactory
{
    public override bool CanConvert(Type type) => type.IsEnum;

    public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options) =>
        (JsonConverter)Activator.CreateInstance(typeof(EnumConverter<>).MakeGenericType(type))!;
}
