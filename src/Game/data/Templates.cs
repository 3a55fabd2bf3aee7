namespace SlimeFarm;

/// <summary>
/// Knows how the object of each record is built. Whoever writes a kind of stage object registers here how its template is made from a
/// record; the template itself is made when the record is first needed.
/// </summary>
public static class Templates
{
    static readonly Dictionary<Type, Func<StageObjectData, Template?>> Makers = [];
    static readonly Dictionary<StageObjectData, Template?> Made = [];

    /// <summary>Registers a kind of record; a registration for a derived kind goes before that of its base.</summary>
    public static void Register<T>(Func<T, Template?> make) where T : StageObjectData => Makers[typeof(T)] = data => make((T)data);

    /// <summary>Gives one record a template of its own.</summary>
    public static void Register(StageObjectData data, Template template) => Made[data] = template;

    /// <summary>The record's template, or null when nobody registered one.</summary>
    public static Template? Find(StageObjectData data)
    {
        if (!Made.TryGetValue(data, out var template))
            Made[data] = template = Make(data);
        return template;
    }

    /// <summary>The record has changed: its template is made anew.</summary>
    public static void Forget(StageObjectData data) => Made.Remove(data);

    public static void Clear()
    {
        Makers.Clear();
        Made.Clear();
    }

    static Template? Make(StageObjectData data)
    {
        for (var kind = data.GetType(); kind != null; kind = kind.BaseType)
        {
            if (Makers.TryGetValue(kind, out var make))
                return make(data);
        }
        return null;
    }
}
