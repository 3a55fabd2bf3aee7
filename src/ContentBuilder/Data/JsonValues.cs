using System.Collections;
using System.Globalization;
using System.Text.Json;

namespace SlimeFarm.ContentBuilder;

/// <summary>Turns JSON into the values of records, led by the types of their members.</summary>
sealed class JsonValues(RecordLibrary library, ContentParts parts, Problems problems)
{
    const string Kind = "$type";

    /// <summary>Sets the members that stand in the JSON; maps keep the entries that they have, all other values are replaced.</summary>
    public void Fill(object owner, JsonElement json, string file, string place)
    {
        if (json.ValueKind != JsonValueKind.Object)
        {
            problems.Add(file, place, "an object { } is expected");
            return;
        }
        foreach (var entry in json.EnumerateObject().Where(entry => entry.Name != Kind))
        {
            var at = $"{place}.{entry.Name}";
            if (!RecordMembers.Of(owner.GetType()).TryGetValue(entry.Name, out var member))
                problems.Add(file, at, $"{owner.GetType().Name} has no such member");
            else if (Read(entry.Value, member.Type, new Place(file, at), member.Get(owner)) is { } value)
                member.Set(owner, value);
        }
    }

    object? Read(JsonElement json, Type type, Place at, object? old = null)
    {
        try
        {
            if (typeof(Record).IsAssignableFrom(type))
                return json.ValueKind == JsonValueKind.String ? Find(json.GetString()!, type, at) : Create(json, type, at);
            if (typeof(IDictionary).IsAssignableFrom(type))
                return Map(json, type, at, (IDictionary?)old);
            if (typeof(IList).IsAssignableFrom(type))
                return List(json, type, at);
            return type.IsEnum || type == typeof(LocalizedString) || type == typeof(Sprite)
                ? Named(json.GetString()!, type, at)
                : Plain(json, type, at, old);
        }
        catch (Exception e) when (e is InvalidOperationException or FormatException or IndexOutOfRangeException)
        {
            problems.Add(at.File, at.Member, $"{json.GetRawText()} is no {Describe(type)}");
            return null;
        }
    }

    object? Plain(JsonElement json, Type type, Place at, object? old)
    {
        if (type == typeof(string))
            return json.GetString();
        if (type == typeof(int))
            return json.GetInt32();
        if (type == typeof(long))
            return json.GetInt64();
        if (type == typeof(float))
            return json.GetSingle();
        if (type == typeof(bool))
            return json.GetBoolean();
        if (type == typeof(Vector2))
            return new Vector2(json[0].GetSingle(), json[1].GetSingle());
        if (type == typeof(Vector3))
            return new Vector3(json[0].GetSingle(), json[1].GetSingle(), json[2].GetSingle());
        var value = old ?? Activator.CreateInstance(type)!;
        Fill(value, json, at.File, at.Member);
        return value;
    }

    object? Named(string text, Type type, Place at)
    {
        if (type == typeof(LocalizedString))
            return Text(LocalizedString.Parse(text), at);
        if (type == typeof(Sprite))
            return Picture(text, at);
        if (Enum.TryParse(type, text, out var value) && !char.IsAsciiDigit(text[0]))
            return value;
        problems.Add(at.File, at.Member, $"{type.Name} has no '{text}'");
        return null;
    }

    LocalizedString Text(LocalizedString text, Place at)
    {
        if (!parts.Texts.Has(text.Table, text.Key))
            problems.Add(at.File, at.Member, $"there is no text '{text}'");
        return text;
    }

    Sprite Picture(string key, Place at)
    {
        if (parts.Pictures?.Contains(key) == false)
            problems.Add(at.File, at.Member, $"there is no picture '{key}'");
        return PictureRules.Named(key);
    }

    /// <summary>A key of a map: always written as text.</summary>
    object? Key(string text, Type type, Place at)
    {
        if (typeof(Record).IsAssignableFrom(type))
            return Find(text, type, at);
        if (type == typeof(string))
            return text;
        if (type.IsEnum)
            return Named(text, type, at);
        if (float.TryParse(text, CultureInfo.InvariantCulture, out var number) && (type == typeof(float) || number == (int)number))
            return Convert.ChangeType(number, type, CultureInfo.InvariantCulture);
        problems.Add(at.File, at.Member, $"'{text}' is no {Describe(type)}");
        return null;
    }

    Record? Find(string text, Type kind, Place at)
    {
        var record = library.Find(kind, text, out var problem);
        if (record == null)
            problems.Add(at.File, at.Member, problem);
        return record;
    }

    /// <summary>A record that belongs to its owner and stands where it is used; "$type" names its kind where there are several.</summary>
    Record? Create(JsonElement json, Type type, Place at)
    {
        var kind = json.TryGetProperty(Kind, out var name) ? RecordMembers.FindKind(name.GetString()!) : type.IsAbstract ? null : type;
        if (kind == null || !type.IsAssignableFrom(kind))
        {
            problems.Add(at.File, at.Member, $"\"{Kind}\" must name a {type.Name}");
            return null;
        }
        var record = (Record)Activator.CreateInstance(kind)!;
        Fill(record, json, at.File, at.Member);
        return record;
    }

    IDictionary Map(JsonElement json, Type type, Place at, IDictionary? old)
    {
        var types = RecordMembers.MapParts(type);
        var map = old ?? (IDictionary)Activator.CreateInstance(type)!;
        foreach (var entry in json.EnumerateObject())
        {
            var place = at with { Member = $"{at.Member}[{entry.Name}]" };
            if (Key(entry.Name, types[0], place) is { } key && Read(entry.Value, types[1], place, map[key]) is { } value)
                map[key] = value;
        }
        return map;
    }

    IList List(JsonElement json, Type type, Place at)
    {
        var list = (IList)Activator.CreateInstance(type)!;
        foreach (var (index, element) in json.EnumerateArray().Index())
        {
            if (Read(element, type.GetGenericArguments()[0], at with { Member = $"{at.Member}[{index}]" }) is { } value)
                list.Add(value);
        }
        return list;
    }

    static string Describe(Type type) => type switch
    {
        _ when type == typeof(int) || type == typeof(long) => "whole number",
        _ when type == typeof(float) => "number",
        _ when type == typeof(bool) => "true or false",
        _ when type == typeof(string) || type.IsEnum => "text",
        _ when typeof(Record).IsAssignableFrom(type) => "reference to a " + type.Name,
        _ when typeof(IDictionary).IsAssignableFrom(type) => "object { }",
        _ when typeof(IList).IsAssignableFrom(type) => "list [ ]",
        _ => type.Name,
    };

    readonly record struct Place(string File, string Member);
}
