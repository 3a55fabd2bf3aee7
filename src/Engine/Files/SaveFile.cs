using System.Diagnostics.CodeAnalysis;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace SlimeFarm.Engine;

/// <summary>
/// Values under names, as one readable file that knows its version and notices damage. What is set is copied at once: the game goes on
/// with its records while another thread writes the file.
/// </summary>
public sealed class SaveFile
{
    /// <summary>Rises when older games can no longer read the file; new and missing members need no new version.</summary>
    const int Version = 1;

    static readonly int HeadLength = Head([]).Length;

    readonly Dictionary<string, ReadOnlyMemory<byte>> _values = [];

    /// <summary>The whole file, until a value changes.</summary>
    byte[]? _content;

    /// <summary>None when the file is missing or damaged. Throws when it may be healthy: unreadable now, or from a newer game.</summary>
    public static SaveFile? TryRead(IFiles files, string path)
    {
        try
        {
            return files.Exists(path) ? Read(files, path) : null;
        }
        catch (SaveFileException e) when (e.Fault == SaveFault.Damaged)
        {
            Log.Warning(e.Message);
            return null;
        }
    }

    /// <summary>Throws <see cref="SaveFileException"/> when the file is damaged or comes from a newer game.</summary>
    public static SaveFile Read(IFiles files, string path)
    {
        var content = files.Read(path);
        try
        {
            return Parse(content);
        }
        catch (Exception e) when (IsMalformed(e))
        {
            throw new SaveFileException(SaveFault.Damaged, $"'{path}' is no whole save file.", e);
        }
    }

    public void Write(IFiles files, string path) => files.Replace(path, ToBytes());

    public bool Has(string key) => _values.ContainsKey(key);

    public void Set<T>(string key, T value)
    {
        _values[key] = JsonSerializer.SerializeToUtf8Bytes(value, SaveFormat.Options);
        _content = null;
    }

    public void Remove(string key)
    {
        _values.Remove(key);
        _content = null;
    }

    /// <summary>Throws <see cref="SaveFileException"/> when the value is null or has another shape.</summary>
    public T Get<T>(string key)
    {
        if (!_values.TryGetValue(key, out var value))
            throw new KeyNotFoundException($"The save file has no '{key}'.");
        try
        {
            return JsonSerializer.Deserialize<T>(value.Span, SaveFormat.Options) ?? throw new JsonException("It is null.");
        }
        catch (Exception e) when (IsMalformed(e))
        {
            throw new SaveFileException(SaveFault.Damaged, $"'{key}' is damaged: {e.Message}", e);
        }
    }

    /// <summary>For what can be done without: a value that is damaged counts as missing.</summary>
    public bool TryGet<T>(string key, [MaybeNullWhen(false)] out T value)
    {
        try
        {
            value = Get<T>(key, default!);
            return Has(key);
        }
        catch (SaveFileException)
        {
            value = default;
            return false;
        }
    }

    /// <summary>The value, or another one when there is none.</summary>
    public T Get<T>(string key, T missing) => Has(key) ? Get<T>(key) : missing;

    /// <summary>The whole file as it lies on the disk. It is built once, however often it is written.</summary>
    public byte[] ToBytes() => _content ??= Build();

    static bool IsMalformed(Exception e) => e is JsonException or FormatException or OverflowException or InvalidOperationException;

    /// <summary>The first line: it tells whether everything after it is as it was written.</summary>
    static byte[] Head(ReadOnlySpan<byte> body) =>
        Encoding.UTF8.GetBytes($"{{\"Checksum\":\"{Convert.ToHexStringLower(SHA256.HashData(body))}\",\n");

    static SaveFile Parse(byte[] content)
    {
        var body = content.AsSpan().IndexOf((byte)'\n') + 1;
        if (!content.AsSpan(0, body).SequenceEqual(Head(content.AsSpan(body))))
            throw new JsonException("The checksum does not match.");
        var reader = new Utf8JsonReader(content);
        SkipTo(JsonTokenType.Number, ref reader);
        if (reader.GetInt32() > Version)
            throw new SaveFileException(SaveFault.TooNew, "The save file comes from a newer version of the game.");
        SkipTo(JsonTokenType.StartObject, ref reader);
        return ParseValues(content, ref reader);
    }

    static void SkipTo(JsonTokenType type, ref Utf8JsonReader reader)
    {
        while (reader.Read() && reader.TokenType != type)
        {
        }
    }

    static SaveFile ParseValues(byte[] content, ref Utf8JsonReader reader)
    {
        var file = new SaveFile { _content = content };
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            var key = reader.GetString()!;
            reader.Read();
            var start = (int)reader.TokenStartIndex;
            reader.Skip();
            file._values[key] = content.AsMemory(start, (int)reader.BytesConsumed - start);
        }
        return file;
    }

    byte[] Build()
    {
        List<ReadOnlyMemory<byte>> parts = [Encoding.UTF8.GetBytes($"\"Version\":{Version},\n\"Values\":{{")];
        var separator = "\n";
        foreach (var (key, value) in _values)
        {
            parts.Add(Encoding.UTF8.GetBytes($"{separator}{JsonSerializer.Serialize(key, SaveFormat.Options)}:"));
            parts.Add(value);
            separator = ",\n";
        }
        parts.Add("\n}}\n"u8.ToArray());
        var (content, at) = (new byte[HeadLength + parts.Sum(static part => part.Length)], HeadLength);
        foreach (var part in parts)
        {
            part.CopyTo(content.AsMemory(at));
            at += part.Length;
        }
        Head(content.AsSpan(HeadLength)).CopyTo(content, 0);
        return content;
    }
}

/// <summary>Why a save file cannot be used.</summary>
public enum SaveFault { Damaged, TooNew }

/// <summary>A save file that must not be used: nothing of it was read.</summary>
public sealed class SaveFileException(SaveFault fault, string message, Exception? cause = null) : IOException(message, cause)
{
    public SaveFault Fault => fault;
}
