namespace SlimeFarm.Engine;

/// <summary>
/// The one tooltip box. When the pointer has rested for a moment on a control with a <see cref="Control.Tip"/>, the box shows it and
/// follows the pointer; for who uses keys it stands over the focus. Derived classes draw the box and fill it.
/// </summary>
public abstract class TipHost : Control, IUpdate
{
    const double Delay = 0.25;
    const float FadeSeconds = 0.15f;
    const float Gap = 13;

    static readonly Vector2 FromPointer = new(35, -35), FromFocus = new(0, -Gap);

    Control? _owner;
    object? _tip;
    double _shownAt;
    bool _isShown;
    bool _followsKeys;
    Vector2 _pointer;

    protected TipHost(Control box)
    {
        Anchors = Anchors.Fill;
        Touchable = false;
        Box = Add(box);
        Box.Visible = false;
        Box.Pivot = new Vector2(0.5f, 1);
    }

    protected Control Box { get; }

    /// <summary>From the pointer, for a tip that wants another place than the usual one.</summary>
    protected Vector2? OwnOffset { get; set; }

    public virtual void Show(bool show)
    {
        var wasShown = _isShown;
        _isShown = show;
        if (!show)
        {
            Move(0.9f, 0, Ease.InBack).OnComplete(() => Box.Visible = false);
            return;
        }
        if (wasShown) // it is only filled anew
            return;
        Box.Visible = true;
        Box.Scale = new Vector2(0.95f);
        Move(1, 1, Ease.OutBack);
        Box.Alpha = 1;
    }

    /// <summary>Puts the middle of the box's lower edge there, as far as the screen allows.</summary>
    public void UpdatePosition(Vector2 screenPoint, Vector2 offset)
    {
        Box.MoveToScreen(screenPoint);
        Box.Position += offset;
        Box.KeepInside();
    }

    /// <summary>Shows what a control has to tell; false when there is nothing.</summary>
    protected abstract bool TryShow(object tip);

    /// <summary>What the player looks at while he reads the tip of a control: the box stands clear of it.</summary>
    protected virtual Control SubjectOf(Control owner) => owner;

    void IUpdate.Update()
    {
        _followsKeys = Ui.Focused is { ShowsFocus: true } && (Input.KeysDown.Count > 0 || (_followsKeys && Input.Pointer == _pointer));
        _pointer = Input.Pointer;
        var owner = !_followsKeys ? Ui.Hovered : Ui.Focused!.IsInReach ? Ui.Focused : null;
        while (owner is { Tip: null })
            owner = owner.Parent;
        if (owner != _owner || (owner?.Tip == null) != (_tip == null))
            Change(owner);
        else if (!Equals(owner?.Tip, _tip))
            FillAnew(owner!.Tip!);
        if (_owner != null && !_isShown && Clocks.Real.Now >= _shownAt && !TryShow(_owner.Tip!))
            _shownAt = double.PositiveInfinity;
        if (_isShown && _owner != null)
            Follow(_owner);
    }

    void Change(Control? owner)
    {
        (_owner, _tip) = (owner, owner?.Tip);
        _shownAt = Clocks.Real.Now + (_isShown && owner != null ? 0 : Delay);
        if (_isShown)
            Show(false);
    }

    /// <summary>What the box tells has changed while the player reads it.</summary>
    void FillAnew(object tip)
    {
        _tip = tip;
        if (_isShown && !TryShow(tip))
            Show(false);
    }

    Tween Move(float scale, float alpha, Ease ease)
    {
        Tween.Kill(Box);
        Box.FadeTo(alpha, FadeSeconds);
        return Box.ScaleTo(new Vector2(scale), FadeSeconds).Ease(ease);
    }

    void Follow(Control owner)
    {
        var (point, offset) = _followsKeys
            ? (owner.ToScreen(new Vector2(owner.Size.X / 2, 0)), FromFocus)
            : (Input.Pointer, OwnOffset ?? FromPointer);
        UpdatePosition(point, OffsetClearOf(SubjectOf(owner), FromScreen(point), offset));
    }

    /// <summary>Above the control; where there is no room, below it; else beside it.</summary>
    Vector2 OffsetClearOf(Control subject, Vector2 point, Vector2 offset)
    {
        var start = FromScreen(subject.ToScreen(Vector2.Zero)) - new Vector2(Gap);
        var end = FromScreen(subject.ToScreen(subject.Size)) + new Vector2(Gap);
        if (start.Y >= Box.Size.Y)
            return offset with { Y = Math.Min(offset.Y, start.Y - point.Y) };
        if (end.Y + Box.Size.Y <= Size.Y)
            return offset with { Y = end.Y + Box.Size.Y - point.Y };
        var middle = end.X + Box.Size.X <= Size.X ? end.X + Box.Size.X / 2 : start.X - Box.Size.X / 2;
        return offset with { X = middle - point.X };
    }
}
