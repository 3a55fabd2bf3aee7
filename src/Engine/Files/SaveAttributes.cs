namespace SlimeFarm.Engine;

/// <summary>Saves a member that would not be: public fields and plain properties are saved anyway, nothing else is.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SavedAttribute : Attribute;

/// <summary>Every version has saved this member: a file without it is damaged, not old.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class EssentialAttribute : Attribute;

/// <summary>Keeps a public member out of the save: caches, counters of this run, what is found again after loading.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class NotSavedAttribute : Attribute;

/// <summary>
/// The name under which a class is found again when a member can hold any record. Never change it; the class itself may be renamed.
/// </summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct, Inherited = false)]
public sealed class SaveNameAttribute(string name) : Attribute
{
    public string Name => name;
}

/// <summary>Saves only the <c>Value</c> of an observable holder; a constructor that takes the value makes it again.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class SavedAsValueAttribute : Attribute;
