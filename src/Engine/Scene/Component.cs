namespace SlimeFarm.Engine;

/// <summary>
/// One ability of a scene object. Its life: awake (once the whole object is built) → enabled → first frame → updates → disabled →
/// destroyed. Components that want updates also implement <see cref="IUpdate"/> or <see cref="ILateUpdate"/>.
/// </summary>
public abstract class Component
{
    bool _enabled = true;
    CancellationTokenSource? _untilDisabled;

    public SceneObject Object { get; private set; } = null!;

    public Transform Transform => Object.Transform;

    /// <summary>Own switch; the component runs while it is on and its object is active.</summary>
    public bool Enabled
    {
        get => _enabled;
        set
        {
            _enabled = value;
            Refresh();
        }
    }

    /// <summary>Enabled and active right now.</summary>
    public bool IsRunning { get; private set; }

    /// <summary>Had its first frame; updates have begun.</summary>
    public bool HasStarted { get; private set; }

    /// <summary>False from the moment its object's life ends; extension <c>IsAlive()</c> also takes null.</summary>
    internal bool IsDestroyed { get; private set; }

    internal bool IsAwake { get; private set; }

    /// <summary>Cancelled when the component is disabled the next time.</summary>
    public CancellationToken UntilDisabled => IsRunning ? (_untilDisabled ??= new()).Token : new CancellationToken(true);

    public T? Get<T>() where T : class => Object.Get<T>();

    /// <summary>The whole object is built; its other components can be found. Services are there.</summary>
    protected virtual void OnAwake() { }

    protected virtual void OnEnabled() { }

    /// <summary>In the frame after the creation, or when first shown: restore data and the like have arrived.</summary>
    protected virtual void OnFirstFrame() { }

    protected virtual void OnDisabled() { }

    protected virtual void OnDestroyed() { }

    internal void Attach(SceneObject owner) => Object = owner;

    internal void Awaken()
    {
        if (IsAwake)
            return;
        IsAwake = true;
        Guard(static c => c.OnAwake());
    }

    /// <summary>Brings "running" in line with the own switch and the object's activity.</summary>
    internal void Refresh()
    {
        var run = IsAwake && !IsDestroyed && _enabled && Object.Active;
        if (run == IsRunning)
            return;
        IsRunning = run;
        if (run)
        {
            Scene.Started(this);
            Guard(static c => c.OnEnabled());
            return;
        }
        Scene.Stopped(this);
        Guard(static c => c.OnDisabled());
        Cancel(ref _untilDisabled);
    }

    internal void RunFirstFrame()
    {
        HasStarted = true;
        Guard(static c => c.OnFirstFrame());
    }

    internal void End()
    {
        if (IsDestroyed)
            return;
        IsDestroyed = true;
        Refresh();
        if (IsAwake)
            Guard(static c => c.OnDestroyed());
        Tween.Kill(this);
    }

    void Guard(Action<Component> hook)
    {
        try
        {
            hook(this);
        }
        catch (Exception e)
        {
            Log.Exception(e, $"{GetType().Name} of {Object.Name} failed");
        }
    }

    static void Cancel(ref CancellationTokenSource? source)
    {
        var cancelled = source;
        source = null;
        cancelled?.Cancel();
    }
}

/// <summary>A component that acts in every frame.</summary>
public interface IUpdate
{
    void Update();
}

/// <summary>A component that acts after all updates of the frame.</summary>
public interface ILateUpdate
{
    void LateUpdate();
}

/// <summary>Told when its object enters the stage and when it is given back.</summary>
public interface ISpawned
{
    void OnSpawn();

    void OnDespawn();
}
