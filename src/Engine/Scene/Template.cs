namespace SlimeFarm.Engine;

/// <summary>
/// A kind of object that can be put on the stage again and again. Its <see cref="Model"/> can be read without creating one.
/// </summary>
public sealed class Template(string name, Action<SceneObject> build)
{
    SceneObject? _model;

    public string Name => name;

    /// <summary>Never awake and never drawn: for body size, picture and other facts of the kind.</summary>
    public SceneObject Model => _model ??= SceneObject.CreateModel(name, build);

    public SceneObject Spawn(SceneObject? parent)
    {
        var made = SceneObject.Create(name, parent, build);
        made.ForAllInChildren<ISpawned>(static part => part.OnSpawn());
        return made;
    }
}
