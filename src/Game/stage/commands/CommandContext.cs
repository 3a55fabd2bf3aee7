namespace SlimeFarm;

/// <summary>A runner's blackboard: objects that one command may leave for a later one.</summary>
public sealed class CommandContext
{
    readonly Dictionary<string, IStageObject> _objects = [];

    public void Set(string key, IStageObject stageObject) => _objects[key] = stageObject;

    /// <summary>None when there is none, or one of another kind.</summary>
    public T? Get<T>(string key) where T : class, IStageObject => _objects.GetValueOrDefault(key) as T;

    public bool Has(string key) => _objects.ContainsKey(key);

    public void Clear() => _objects.Clear();
}
