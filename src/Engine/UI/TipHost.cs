using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>
/// The one tooltip box. When the pointer has rested for a moment on a control with a <see cref="Control.Tip"/>, or the keyboard's focus is
/// there, the box shows it beside the control. Derived classes draw the box and fill it.
/// </summary>
public abstract class TipHost : Control, IUpdate
{
    const double Delay = 0.25;
    const float FadeSeconds = 0.15f;
    const float Gap = 13;

    Control? _owner;
    object? _tip;
    double _shownAt;
    bool _isShown;
    bool _followsKeys;
    Vector2 _pointer;

    /// <summary>Where the box stands beside its control, chosen for a box of this size.</summary>
    (TipSide Side, float X, Vector2 Size) _place;

    protected TipHost(Control box)
    {
        Anchors = Anchors.Fill;
        Touchable = false;
        Box = Add(box);
        Box.Visible = false;
    }

    protected Control Box { get; }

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
        _place = default;
        Box.Visible = true;
        Box.Scale = new Vector2(0.95f);
        Move(1, 1, Ease.OutBack);
        Box.Alpha = 1;
    }

    /// <summary>Shows what a control has to tell; false when there is nothing.</summary>
    protected abstract bool TryShow(object tip);

    /// <summary>What the player looks at while he reads the tip of a control: the box stands beside it.</summary>
    protected virtual Control SubjectOf(Control owner) => owner;

    void IUpdate.Update()
    {
        _followsKeys = Ui.UsesKeys && (Input.KeysDown.Count > 0 || (_followsKeys && Input.Pointer == _pointer));
        _pointer = Input.Pointer;
        var owner = !_followsKeys ? Ui.Hovered : Ui.Focused is { IsInReach: true } ? Ui.Focused : null;
        while (owner is { Tip: null })
            owner = owner.Parent;
        if (owner != _owner || (owner?.Tip == null) != (_tip == null))
            Change(owner);
        else if (!Equals(owner?.Tip, _tip))
            FillAnew(owner!.Tip!);
        if (_owner != null && !_isShown && Clocks.Real.Now >= _shownAt && !TryShow(_owner.Tip!))
            _shownAt = double.PositiveInfinity;
        if (_isShown && _owner != null)
            StandBeside(SubjectOf(_owner), _owner.ScreenBounds);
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

    /// <summary>
    /// The control may be moving; the side stays as long as the box has the same size. Where on the control the pointer is changes nothing.
    /// </summary>
    void StandBeside(Control subject, SKRect owner)
    {
        var density = FindParent<UiCanvas>()!.Density;
        var (size, gap) = (Box.Measure() * density, Gap * density);
        if (_place.Size != size)
        {
            var looksAt = new Vector2(owner.MidX, owner.MidY);
            _place = (TipSides.Choose(subject, looksAt, size, gap), looksAt.X, size);
        }
        var box = TipSides.Place(subject, _place.X, _place.Side, size, gap);
        Box.MoveToScreen(new Vector2(box.Left, box.Top));
    }
}
