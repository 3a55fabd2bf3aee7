using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>
/// A piece of the interface: a rectangle below a parent, with children on top. Lengths are interface units with y pointing down.
/// A control that also implements <see cref="IUpdate"/> is called in every frame while it is shown; its time is <see cref="Clocks.Real"/>.
/// </summary>
public partial class Control
{
    ControlList? _children;
    bool _visible = true;
    object? _tip;
    CancellationTokenSource? _untilHidden;
    Action? _listen, _stopListening;

    /// <summary>Finds the control for tutorials and tools; most have none.</summary>
    public string? Name { get; set; }

    public Control? Parent { get; private set; }

    public ControlList Children => _children ??= new ControlList(this);

    /// <summary>Own switch: what is off takes no room, is not drawn and cannot be hit.</summary>
    public bool Visible
    {
        get => _visible;
        set
        {
            if (_visible == value)
                return;
            _visible = value;
            Parent?.InvalidateLayout();
            RefreshShown();
        }
    }

    /// <summary>On a canvas, and visible with all its parents.</summary>
    public bool IsShown { get; private set; }

    /// <summary>Cancelled when the control is hidden the next time; ties subscriptions and waits to being on screen.</summary>
    public CancellationToken UntilHidden => IsShown ? (_untilHidden ??= new()).Token : new CancellationToken(true);

    /// <summary>Own switch: a control that is off still covers what lies behind it, but cannot be used.</summary>
    public bool Enabled { get; set; } = true;

    /// <summary>Enabled with all its parents.</summary>
    public bool IsEnabled => Enabled && (Parent?.IsEnabled ?? true);

    /// <summary>The pointer hits the control itself; labels and mere containers let it pass.</summary>
    public bool Solid { get; set; }

    /// <summary>False lets the pointer pass through the control and everything in it.</summary>
    public bool Touchable { get; set; } = true;

    /// <summary>Covers what lies behind it and looks as always, but neither pointer nor keyboard can use it: it is on the move.</summary>
    public bool Resting { get; set; }

    /// <summary>While the control is in front, the keyboard reaches nothing outside it: panels and questions.</summary>
    public bool IsFocusScope { get; set; }

    /// <summary>Where an arrow from outside leads, instead of to the nearest control in here.</summary>
    public Func<Pressable?>? Entrance { get; set; }

    /// <summary>Touchable with all its parents, and none of them rests.</summary>
    public bool IsTouchable => Touchable && !Resting && (Parent?.IsTouchable ?? true);

    /// <summary>
    /// What a click on the control, or on something in it, is about, where that changes while the control stays: the entry of a row that a
    /// list uses again, the price of the next step. A double click is meant only for the one that was seen.
    /// </summary>
    public object? Subject { get; set; }

    /// <summary>What the tooltip says about the control, in whatever form the game's <see cref="TipHost"/> understands.</summary>
    public object? Tip
    {
        get => _tip;
        set
        {
            _tip = value;
            Solid |= value != null;
        }
    }

    /// <summary>The pointer is over the control or something in it.</summary>
    public bool IsHovered { get; private set; }

    public ControlBehaviour[] Behaviours { get; private set; } = [];

    public T Add<T>(T child) where T : Control
    {
        Children.Add(child);
        return child;
    }

    public T With<T>(T behaviour) where T : ControlBehaviour
    {
        behaviour.Control = this;
        Behaviours = [.. Behaviours, behaviour];
        behaviour.OnAttached();
        if (IsShown)
            Start(behaviour);
        return behaviour;
    }

    /// <summary>The control and all below it, shown or not, parents before their children.</summary>
    public IEnumerable<Control> EnumerateAll()
    {
        yield return this;
        for (var i = 0; i < _children?.Count; i++)
        {
            foreach (var below in _children[i].EnumerateAll())
                yield return below;
        }
    }

    public void Remove() => Parent?.Children.Remove(this);

    public void BringToFront() => Parent?.Children.Move(this, int.MaxValue);

    /// <summary>The nearest one above this control, itself first.</summary>
    public T? FindParent<T>() where T : class
    {
        for (var at = this; at != null; at = at.Parent)
        {
            if (at is T found)
                return found;
        }
        return null;
    }

    public bool IsInside(Control other)
    {
        for (var at = this; at != null; at = at.Parent)
        {
            if (at == other)
                return true;
        }
        return false;
    }

    /// <summary>
    /// Listens to something as soon as the control is on screen, and no longer than that; and no more to what it heard before.
    /// </summary>
    protected void ListenWhileShown(Action listen, Action stop)
    {
        StopListening();
        (_listen, _stopListening) = (listen, stop);
        if (IsShown)
            Listen();
    }

    /// <summary>Came on screen, after its parents.</summary>
    protected virtual void OnShown() { }

    /// <summary>Left the screen.</summary>
    protected virtual void OnHidden() { }

    protected virtual void OnPointerEnter() { }

    protected virtual void OnPointerExit() { }

    /// <summary>The pointer moved over the control; the point is its own.</summary>
    protected internal virtual void OnPointerMove(Vector2 point) { }

    internal void Attach(Control? parent)
    {
        Parent = parent;
        parent?.InvalidateLayout();
        RefreshShown();
    }

    internal void SetHovered(bool hovered)
    {
        IsHovered = hovered;
        if (hovered)
            OnPointerEnter();
        else
            OnPointerExit();
        foreach (var behaviour in Behaviours)
            behaviour.OnHover(hovered);
    }

    private protected virtual bool IsRoot => false;

    void RefreshShown()
    {
        var shown = _visible && (Parent?.IsShown ?? IsRoot);
        if (shown == IsShown)
            return;
        IsShown = shown;
        if (shown)
            Ui.Started(this);
        else
            Ui.Stopped(this);
        Guard(shown ? OnShown : OnHidden);
        foreach (var behaviour in Behaviours)
        {
            if (shown)
                Start(behaviour);
            else
                Stop(behaviour);
        }
        if (!shown)
            EndShow();
        else if (_listen != null)
            Guard(Listen);
        for (var i = 0; i < _children?.Count; i++)
            _children[i].RefreshShown();
    }

    void Start(ControlBehaviour behaviour)
    {
        Ui.Started(behaviour);
        Guard(behaviour.OnShown);
    }

    void Stop(ControlBehaviour behaviour)
    {
        Ui.Stopped(behaviour);
        Guard(behaviour.OnHidden);
    }

    void EndShow()
    {
        var ended = _untilHidden;
        _untilHidden = null;
        ended?.Cancel();
        Guard(StopListening);
    }

    void Listen()
    {
        var listen = _listen;
        _listen = null;
        listen?.Invoke();
    }

    void StopListening()
    {
        var stop = _listen == null ? _stopListening : null;
        _listen = _stopListening = null;
        stop?.Invoke();
    }

    void Guard(Action hook)
    {
        try
        {
            hook();
        }
        catch (Exception e)
        {
            Log.Exception(e, $"Showing or hiding {Name ?? GetType().Name} failed");
        }
    }

    internal bool HasChildren => _children?.Count > 0;
}
