namespace SlimeFarm.Engine;

/// <summary>
/// The one tooltip box. When the pointer has rested for a moment on a control with a <see cref="Control.Tip"/>, the box shows it and
/// follows the pointer; for who uses keys it stands over the focus. Derived classes draw the box and fill it.
/// </summary>
public abstract class TipHost : Control, IUpdate
{
    const double Delay = 0.25;
    const float FadeSeconds = 0.15f;

    static readonly Vector2 FromPointer = new(35, -35), FromFocus = new(0, -13);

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

    /// <summary>Puts what a control has to tell into the box; false when there is nothing.</summary>
    protected abstract bool Fill(object tip);

    void IUpdate.Update()
    {
        _followsKeys = Ui.Focused is { ShowsFocus: true } && (Input.KeysDown.Count > 0 || (_followsKeys && Input.Pointer == _pointer));
        _pointer = Input.Pointer;
        var owner = !_followsKeys ? Ui.Hovered : Ui.Focused!.IsInReach ? Ui.Focused : null;
        while (owner is { Tip: null })
            owner = owner.Parent;
        if (owner != _owner || owner?.Tip != _tip)
            Change(owner);
        if (_owner != null && !_isShown && Clocks.Real.Now >= _shownAt)
            Show(_owner.Tip!);
        if (_isShown)
            Follow();
    }

    void Change(Control? owner)
    {
        (_owner, _tip) = (owner, owner?.Tip);
        _shownAt = Clocks.Real.Now + (_isShown && owner != null ? 0 : Delay);
        if (!_isShown)
            return;
        _isShown = false;
        Move(0.9f, 0, Ease.InBack).OnComplete(() => Box.Visible = false);
    }

    void Show(object tip)
    {
        if (!Fill(tip))
        {
            _shownAt = double.PositiveInfinity;
            return;
        }
        _isShown = Box.Visible = true;
        Box.Scale = new Vector2(0.95f);
        Move(1, 1, Ease.OutBack);
        Box.Alpha = 1;
    }

    Tween Move(float scale, float alpha, Ease ease)
    {
        Tween.Kill(Box);
        Box.FadeTo(alpha, FadeSeconds);
        return Box.ScaleTo(new Vector2(scale), FadeSeconds).Ease(ease);
    }

    void Follow()
    {
        Box.MoveToScreen(_followsKeys ? _owner!.ToScreen(new Vector2(_owner.Size.X / 2, 0)) : Input.Pointer);
        Box.Position += _followsKeys ? FromFocus : FromPointer;
        Box.KeepInside();
    }
}
