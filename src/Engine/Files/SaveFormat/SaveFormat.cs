using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace SlimeFarm.Engine;

/// <summary>
/// How records become text: every saved member under its own name. What the file lacks keeps the value that the constructor gave; what
/// this game does not know stays with its record and is written back. A null where the record allows none is neither written nor read.
/// </summary>
static class SaveFormat
{
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly ConditionalWeakTable<object, Dictionary<string, JsonElement>> Unknown = [];

    public static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        RespectNullableAnnotations = true,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { ChooseMembers, RefuseHoles } },
        Converters =
        {
            new VectorConverter(), new EnumConverterFactory(), new StructMapConverterFactory(), new ValueHolderConverterFactory(),
            new AnyRecordConverterFactory(),
        },
    };

    static void ChooseMembers(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Object)
            return;
        for (var i = type.Properties.Count - 1; i >= 0; i--)
        {
            var member = type.Properties[i].AttributeProvider as MemberInfo;
            if (member == null || !IsSaved(member))
                type.Properties.RemoveAt(i);
            else
                Describe(type.Properties[i], member);
        }
        for (var at = type.Type; at != null && at != typeof(object); at = at.BaseType)
        {
            foreach (var member in at.GetMembers(Own))
            {
                if (member.IsDefined(typeof(SavedAttribute)) && type.Properties.All(p => p.Name != member.Name))
                    type.Properties.Add(Marked(type, member));
            }
        }
        RefuseGaps(type);
        if (!type.Type.IsValueType)
            type.Properties.Add(KeepUnknown(type));
    }

    static void Describe(JsonPropertyInfo property, MemberInfo member)
    {
        property.Set ??= Setter(member);
        property.IsRequired = member.IsDefined(typeof(EssentialAttribute));
        if (property.PropertyType.IsValueType)
            return;
        var annotations = new NullabilityInfoContext();
        var declared = member is FieldInfo field ? annotations.Create(field) : annotations.Create((PropertyInfo)member);
        property.IsGetNullable = property.IsSetNullable = declared.ReadState != NullabilityState.NotNull;
    }

    /// <summary>A missing member for which the constructor has nothing would be read, and could never be written again.</summary>
    static void RefuseGaps(JsonTypeInfo type)
    {
        var needed = type.Properties.Where(static property => !property.PropertyType.IsValueType && !property.IsGetNullable).ToArray();
        type.OnDeserialized += record =>
        {
            foreach (var property in needed)
            {
                if (property.Get!(record) == null)
                    throw new JsonException($"A {record.GetType()} lacks its {property.Name}.");
            }
        };
    }

    /// <summary>No list or map of records holds a null.</summary>
    static void RefuseHoles(JsonTypeInfo type)
    {
        if (type.ElementType is not { IsValueType: false })
            return;
        type.OnSerializing = type.OnDeserialized = static all =>
        {
            foreach (var one in (all as IDictionary)?.Values ?? (IEnumerable)all)
            {
                if (one == null)
                    throw new JsonException($"There is a null in a {all.GetType()}.");
            }
        };
    }

    /// <summary>Marked members, public fields and plain public properties; never events or things of the scene.</summary>
    static bool IsSaved(MemberInfo member)
    {
        if (member.IsDefined(typeof(SavedAttribute)))
            return true;
        var type = TypeOf(member);
        return !member.IsDefined(typeof(NotSavedAttribute))
            && !typeof(Delegate).IsAssignableFrom(type) && !typeof(Component).IsAssignableFrom(type) && type != typeof(SceneObject)
            && (member is FieldInfo || BackingField(member) != null);
    }

    static FieldInfo? BackingField(MemberInfo property) => property.DeclaringType!.GetField($"<{property.Name}>k__BackingField", Own);

    /// <summary>For members that only their own class may set.</summary>
    static Action<object, object?> Setter(MemberInfo member) =>
        (member as FieldInfo ?? BackingField(member)) is { } field ? field.SetValue : ((PropertyInfo)member).SetValue;

    static Type TypeOf(MemberInfo member) => member is FieldInfo field ? field.FieldType : ((PropertyInfo)member).PropertyType;

    static JsonPropertyInfo Marked(JsonTypeInfo type, MemberInfo member)
    {
        var property = type.CreateJsonPropertyInfo(TypeOf(member), member.Name);
        property.Get = member is FieldInfo field ? field.GetValue : ((PropertyInfo)member).GetValue;
        Describe(property, member);
        return property;
    }

    static JsonPropertyInfo KeepUnknown(JsonTypeInfo type)
    {
        var property = type.CreateJsonPropertyInfo(typeof(Dictionary<string, JsonElement>), "");
        property.IsExtensionData = true;
        property.Get = static record => Unknown.TryGetValue(record, out var members) ? members : null;
        property.Set = static (record, members) => Unknown.AddOrUpdate(record, (Dictionary<string, JsonElement>)members!);
        return property;
    }
}
