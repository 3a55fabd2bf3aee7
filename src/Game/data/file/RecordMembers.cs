using System.Reflection;

namespace SlimeFarm;

/// <summary>The members of records, and of the small values in them, that content files may set.</summary>
public static class RecordMembers
{
    static readonly Dictionary<Type, Dictionary<string, RecordMember>> Known = [];

    public static IReadOnlyDictionary<string, RecordMember> Of(Type type)
    {
        if (!Known.TryGetValue(type, out var members))
        {
            Known[type] = members = type.GetProperties(BindingFlags.Instance | BindingFlags.Public)
                .Where(property => property.SetMethod is { IsPublic: true })
                .ToDictionary(property => property.Name, property => new RecordMember(property));
        }
        return members;
    }

    /// <summary>Types of the keys and values of a map, or of a class derived from one.</summary>
    public static Type[] MapParts(Type type) => type.IsGenericType ? type.GetGenericArguments() : MapParts(type.BaseType!);

    /// <summary>The kind of record that content files call by this name.</summary>
    public static Type? FindKind(string name)
    {
        var kind = typeof(Record).Assembly.GetType($"{typeof(Record).Namespace}.{name}");
        return kind is { IsAbstract: false } && kind.IsSubclassOf(typeof(Record)) ? kind : null;
    }
}

/// <summary>
/// A property of a record. Where the compiler keeps its value in a field, that field is read and written directly: calling the property
/// would make code at run time, a tenth of a second at every start.
/// </summary>
public sealed class RecordMember(PropertyInfo property)
{
    readonly FieldInfo? _store =
        property.DeclaringType!.GetField($"<{property.Name}>k__BackingField", BindingFlags.Instance | BindingFlags.NonPublic);

    public string Name => property.Name;

    public Type Type => property.PropertyType;

    public object? Get(object owner) => _store != null ? _store.GetValue(owner) : property.GetValue(owner);

    public void Set(object owner, object? value)
    {
        if (_store != null)
            _store.SetValue(owner, value);
        else
            property.SetValue(owner, value);
    }
}
