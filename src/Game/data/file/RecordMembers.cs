using System.Reflection;

namespace SlimeFarm;

/// <summary>The members of records, and of the small values in them, that content files may set.</summary>
public static class RecordMembers
{
    static readonly Dictionary<Type, Dictionary<string, RecordMember>> Known = [];

    public static IReadOnlyDictionary<string, RecordMember> Of(Type type)
    {
        if (Known.TryGetValue(type, out var members))
            return members;
        Known[type] = members = [];
        for (var at = type; at != typeof(object) && at != null; at = at.BaseType)
        {
            foreach (var field in at.GetFields(BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            {
                if (field.Name[0] == '<' && new RecordMember(field) is var member)
                    members[member.Name] = member;
            }
        }
        return members;
    }

    /// <summary>Types of the keys and values of a map, or of a class derived from one.</summary>
    public static Type[] MapParts(Type type) => type.IsGenericType ? type.GetGenericArguments() : MapParts(type.BaseType!);

    /// <summary>The kind of record that content files call by this name.</summary>
    public static Type? FindKind(string name) =>
        typeof(Record).Assembly.GetType($"{typeof(Record).Namespace}.{name}") is { IsAbstract: false } kind && kind.IsSubclassOf(typeof(Record))
            ? kind
            : null;
}

/// <summary>
/// A property that keeps its value in a field of its own. Reading and writing that field needs no code made at run time, which would cost
/// a tenth of a second at every start.
/// </summary>
public sealed class RecordMember(FieldInfo store)
{
    /// <summary>The compiler calls the field of a property X "&lt;X&gt;k__BackingField".</summary>
    public string Name { get; } = store.Name[1..store.Name.IndexOf('>')];

    public Type Type => store.FieldType;

    public object? Get(object owner) => store.GetValue(owner);

    public void Set(object owner, object? value) => store.SetValue(owner, value);
}
