using System.Diagnostics.CodeAnalysis;

namespace SlimeFarm.Engine;

/// <summary>
/// A thing in the scene: a name, a place, children and components. Objects are never used twice: a life that has ended stays ended,
/// its data can still be read.
/// </summary>
public sealed class SceneObject
{
    /// <summary>Shared by all who have never had a child, which are most.</summary>
    static readonly List<SceneObject> NoChildren = [];

    readonly List<Component> _components = [];
    List<SceneObject> _children = NoChildren;
    bool _activeSelf = true;
    bool _built;

    public SceneObject(string name = "Object", SceneObject? parent = null)
    {
        Name = name;
        Transform = new Transform(this);
        Age = Scene.Born();
        _built = parent?._built ?? true;
        if (parent == null)
            return;
        Parent = parent;
        parent.Adopt(this);
        Active = parent.Active;
    }

    public string Name { get; set; }

    public string Tag { get; set; } = "Default";

    public Transform Transform { get; }

    public SceneObject? Parent { get; private set; }

    public IReadOnlyList<SceneObject> Children => _children;

    /// <summary>Own switch.</summary>
    public bool ActiveSelf => _activeSelf;

    /// <summary>Active itself and below active parents only.</summary>
    public bool Active { get; private set; } = true;

    public bool IsDestroyed { get; private set; }

    /// <summary>Rises with every creation: among equals the younger one is drawn on top and hit first.</summary>
    public long Age { get; }

    /// <summary>
    /// Creates a whole object: <paramref name="build"/> adds components and children, then all of them awake, then they are enabled.
    /// </summary>
    public static SceneObject Create(string name, SceneObject? parent, Action<SceneObject> build)
    {
        var made = new SceneObject(name, parent) { _built = false };
        build(made);
        made.Awaken();
        return made;
    }

    /// <summary>Builds an object that never wakes: the model of a template, to be read only.</summary>
    public static SceneObject CreateModel(string name, Action<SceneObject> build)
    {
        var made = new SceneObject(name) { _built = false };
        build(made);
        return made;
    }

    public T Add<T>() where T : Component, new() => Add(new T());

    public T Add<T>(T component) where T : Component
    {
        component.Attach(this);
        _components.Add(component);
        if (!_built)
            return component;
        component.Awaken();
        component.Refresh();
        return component;
    }

    public void Remove(Component component)
    {
        if (_components.Remove(component))
            component.End();
    }

    public T? Get<T>() where T : class
    {
        foreach (var component in _components)
        {
            if (component is T found)
                return found;
        }
        return null;
    }

    public bool TryGet<T>([NotNullWhen(true)] out T? component) where T : class => (component = Get<T>()) != null;

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The nearest one, the object itself first.</summary>
    public T? GetInParent<T>() where T : class
    {
        for (var at = this; at != null; at = at.Parent)
        {
            if (at.Get<T>() is { } found)
                return found;
        }
        return null;
    }

    /// <summary>The first one in the object or below it, depth first.</summary>
    public T? GetInChildren<T>(bool includeInactive = false) where T : class
    {
        if (!includeInactive && !Active)
            return null;
        if (Get<T>() is { } own)
            return own;
        foreach (var child in _children)
        {
            if (child.GetInChildren<T>(includeInactive) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>All in the object and below it, depth first.</summary>
    public List<T> GetAllInChildren<T>(bool includeInactive = false, List<T>? into = null) where T : class
    {
        into ??= [];
        if (!includeInactive && !Active)
            return into;
        foreach (var component in _components)
        {
            if (component is T found)
                into.Add(found);
        }
        foreach (var child in _children)
            child.GetAllInChildren(includeInactive, into);
        return into;
    }

    /// <summary>Calls all that are in the object and below it now, active or not, depth first.</summary>
    public void ForAllInChildren<T>(Action<T> call) where T : class
    {
        var called = Called<T>.All;
        var first = called.Count; // those before it belong to calls that this one is made from
        GetAllInChildren(includeInactive: true, called);
        try
        {
            for (int i = first, end = called.Count; i < end; i++)
                call(called[i]);
        }
        finally
        {
            called.RemoveRange(first, called.Count - first);
        }
    }

    public void SetActive(bool active)
    {
        _activeSelf = active;
        RefreshActive();
    }

    /// <summary>Moves the object below another one; it keeps its pose in the world, or else its local pose.</summary>
    public void SetParent(SceneObject? parent, bool keepWorldPose = true)
    {
        if (parent == Parent || IsDestroyed)
            return;
        var (position, rotation, scale) = (Transform.Position, Transform.WorldRotation, Transform.WorldScale);
        Parent?._children.Remove(this);
        Parent = parent;
        parent?.Adopt(this);
        Transform.Invalidate();
        DrawingOrder.Regroup();
        if (keepWorldPose)
            Transform.SetWorldPose(position, rotation, scale);
        RefreshActive();
    }

    public void SetTagBelow(string tag)
    {
        Tag = tag;
        foreach (var child in _children)
            child.SetTagBelow(tag);
    }

    /// <summary>Ends the object's life at once, with everything below it, and all that runs on it: tweens, waits, subscriptions.</summary>
    public void Destroy()
    {
        if (IsDestroyed)
            return;
        Parent?._children.Remove(this);
        End();
    }

    /// <summary>Tells its parts that they leave the stage, then ends the life.</summary>
    public void Despawn()
    {
        if (IsDestroyed)
            return;
        ForAllInChildren<ISpawned>(static part => part.OnDespawn());
        Destroy();
    }

    internal void Awaken()
    {
        _built = true;
        for (var i = 0; i < _components.Count; i++)
            _components[i].Awaken();
        for (var i = 0; i < _children.Count; i++)
            _children[i].Awaken();
        RefreshActive();
    }

    void Adopt(SceneObject child)
    {
        if (_children == NoChildren)
            _children = new(1);
        _children.Add(child);
    }

    void RefreshActive()
    {
        Active = _activeSelf && (Parent?.Active ?? true) && !IsDestroyed;
        for (var i = 0; i < _components.Count; i++)
            _components[i].Refresh();
        for (var i = 0; i < _children.Count; i++)
            _children[i].RefreshActive();
    }

    void End()
    {
        IsDestroyed = true;
        Active = false;
        Scene.Died();
        for (var i = _components.Count - 1; i >= 0; i--)
            _components[i].End();
        for (var i = _children.Count - 1; i >= 0; i--)
            _children[i].End();
        Tween.Kill(this); // last: what ends with a tween must find the object dead
        Tween.Kill(Transform);
    }

    /// <summary>Room for those whom <see cref="ForAllInChildren"/> is calling, so that it leaves no garbage.</summary>
    static class Called<T>
    {
        public static readonly List<T> All = [];
    }
}
