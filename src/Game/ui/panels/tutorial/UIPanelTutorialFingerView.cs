namespace SlimeFarm;

/// <summary>
/// A finger that taps on something, a frame around it, and the guide's words about it. All of it lets the pointer through; who clicks
/// elsewhere makes the words start.
/// </summary>
public sealed class UIPanelTutorialFingerView : UIViewBase, IUpdate
{
    const float FingerSize = 112, Way = 50, FrameRoom = 26, Gap = 30;

    /// <summary>Where the tip lies in the finger's picture.</summary>
    static readonly Vector2 FingerTip = new(0.5f, 0.08f);

    /// <summary>To the left and upper edge of the screen, and to the right and lower one.</summary>
    static readonly Vector2 RoomBeforeFinger = new(5, 5), RoomAfterFinger = new(15, 30);

    /// <summary>What words in the sky leave free: day and menu, an open sheet, or the strip that tells what the mouse does.</summary>
    static readonly Edges BesideMenu = new(304, Theme.ScreenMargin, 556, 0), BesideSheet = BesideMenu with { Right = 780 },
        BelowStrip = new(Theme.ScreenMargin, 120);

    readonly Image _imageHighlight = new("UI/glow-frame") { Mode = SpriteMode.Sliced, PixelFactor = 0.5f, Visible = false };
    readonly Image _imageFinger = new("UI/finger")
    {
        Size = new Vector2(FingerSize), Pivot = FingerTip, Origin = FingerTip, Visible = false,
    };

    readonly Image _mouseClickLeft = new("UI/mouse-left") { Size = new Vector2(44) };
    readonly Image _mouseClickRight = new("UI/mouse-right") { Size = new Vector2(44) };
    readonly KeyCap _enter = new("Enter") { OwnAlign = Align.Center };
    readonly UINpcPortraitImage _npcPortraitImage = new(132);
    readonly NoticeStrip _textWrapper;

    TutorialHint? _hint;
    TutorialTarget _target, _framed;

    /// <summary>The window's size for which the words have found their place.</summary>
    Vector2 _room;

    public UIPanelTutorialFingerView()
    {
        Body.Touchable = false;
        _textWrapper = new NoticeStrip(_npcPortraitImage) { Visible = false, Children = { _mouseClickLeft, _mouseClickRight, _enter } };
        Body.Add(_imageHighlight);
        Body.Add(_textWrapper);
        Body.Add(_imageFinger);
    }

    /// <summary>What the player should click; none while nothing can be done.</summary>
    public TutorialTarget? Target => _hint == null ? null : _target;

    /// <summary>What the frame stands around.</summary>
    public TutorialTarget? Framed => _imageHighlight.Visible ? _framed : null;

    public string Words => _textWrapper.Value;

    /// <summary>None while she says nothing.</summary>
    public Bounds? PlaceOfWords => _textWrapper.IsShown ? new Bounds(_textWrapper.Place, _textWrapper.Place + _textWrapper.Size) : null;

    /// <summary>False while there is only something to read.</summary>
    public bool IsTapping => _imageFinger.Visible;

    protected override PanelMotion Motion => PanelMotion.None;

    /// <summary>Words that are there already stay where they are, also when one carrot after the other is gathered.</summary>
    public void PointTo(TutorialHint hint, TutorialTarget target)
    {
        if (hint == _hint && target == _target)
            return;
        var isSame = hint.Text == _hint?.Text && target.Control == _target.Control;
        (_hint, _target) = (hint, target);
        HideFinger();
        if (hint.IsForPlacing)
            BringToFront(); // before the strip that tells what the mouse does
        FollowTarget();
        if (hint.ShowFinger)
            ShowFinger();
        if (!isSame)
            ShowMessage(hint);
    }

    /// <summary>Finger and words; the frame stays.</summary>
    public void HideAll()
    {
        (_hint, _target) = (null, default);
        HideFinger();
        HideMessage();
    }

    public void ShowHighlight(TutorialTarget target)
    {
        (_framed, _imageHighlight.Visible) = (target, true);
        FollowFramed();
    }

    public void HideHighlight() => (_framed, _imageHighlight.Visible) = (default, false);

    public void RefreshWords() => _textWrapper.Value = _hint?.Text.Get() ?? "";

    public void Update()
    {
        FollowFramed();
        if (_hint == null || !_target.IsThere)
            return;
        FollowTarget();
        ShowHowToTouch(_hint);
        if (_room != Body.Size)
            UpdateTextWrapperPosition();
        if (Input.WentDown(PointerButton.Left) && !_target.Box.Contains(Input.Pointer.X, Input.Pointer.Y))
            Nod();
    }

    void FollowTarget()
    {
        _imageFinger.MoveToScreen(_target.Touch);
        _imageFinger.Position = ClampFingerPosition(_imageFinger.Position);
    }

    /// <summary>The whole hand stays on the screen.</summary>
    Vector2 ClampFingerPosition(Vector2 tip) => Vector2.Max(
        Vector2.Min(tip, Body.Size - FingerSize * (Vector2.One - FingerTip) - RoomAfterFinger), FingerSize * FingerTip + RoomBeforeFinger);

    void FollowFramed()
    {
        if (!_framed.IsThere)
            return;
        var box = _framed.Box;
        var (start, end) = (Body.FromScreen(new Vector2(box.Left, box.Top)), Body.FromScreen(new Vector2(box.Right, box.Bottom)));
        _imageHighlight.Position = start - new Vector2(FrameRoom);
        _imageHighlight.Size = end - start + new Vector2(2 * FrameRoom);
    }

    void ShowFinger()
    {
        _imageFinger.Visible = true;
        AnimateFingerFromMouseToTarget();
    }

    void HideFinger()
    {
        _imageFinger.Visible = false;
        Tween.Kill(_imageFinger);
    }

    /// <summary>Comes from the side of the pointer, taps twice, and begins again.</summary>
    void AnimateFingerFromMouseToTarget()
    {
        var way = Body.FromScreen(Input.Pointer) - _imageFinger.Position;
        var start = _imageFinger.Position + (way == Vector2.Zero ? Vector2.Zero : Vector2.Normalize(way) * Way);
        _imageFinger.Offset = ClampFingerPosition(start) - _imageFinger.Position;
        _imageFinger.Scale = Vector2.One;
        var taps = Sequence.For(_imageFinger).Append(_imageFinger.ShiftTo(Vector2.Zero, 0.5f).Ease(Ease.OutCubic));
        for (var i = 0; i < 2; i++)
            taps.Append(_imageFinger.ScaleTo(new Vector2(0.9f), 0.1f)).Append(_imageFinger.ScaleTo(Vector2.One, 0.1f)).Wait(0.5f);
        taps.Real().OnComplete(AnimateFingerFromMouseToTarget);
    }

    void ShowMessage(TutorialHint hint)
    {
        RefreshWords();
        _textWrapper.Visible = _textWrapper.Value.Length > 0;
        _npcPortraitImage.Type = hint.Face;
        ShowHowToTouch(hint);
        UpdateTextWrapperPosition();
        AnimateTextWrapper();
    }

    /// <summary>Whoever uses keys sees the one that does what the finger shows.</summary>
    void ShowHowToTouch(TutorialHint hint)
    {
        _enter.Visible = hint.ShowLeftClick && Ui.UsesKeys;
        _mouseClickLeft.Visible = hint.ShowLeftClick && !Ui.UsesKeys;
        _mouseClickRight.Visible = hint.ShowRightClick;
    }

    void HideMessage() => _textWrapper.Visible = false;

    void AnimateTextWrapper()
    {
        Tween.Kill(_textWrapper);
        (_textWrapper.Alpha, _textWrapper.Scale) = (0, new Vector2(0.8f));
        Sequence.For(_textWrapper)
            .Append(_textWrapper.FadeTo(1, 0.5f))
            .Join(_textWrapper.ScaleTo(new Vector2(1.1f), 0.3f).Ease(Ease.OutBack))
            .Append(_textWrapper.ScaleTo(Vector2.One, 0.15f).Ease(Ease.InOutQuad))
            .Real();
    }

    /// <summary>
    /// In the sky, above the gems on the roof: no slime ever walks there. Words about a panel stand beside it, or below the hand: its title
    /// and its prices can still be seen.
    /// </summary>
    void UpdateTextWrapperPosition()
    {
        _room = Body.Size;
        var gems = Ui.Find<UIWorldFarmhouseGemCounter>()!.Counter.ScreenBounds;
        var aboveGems = Body.FromScreen(new Vector2(_target.Box.MidX, gems.Top)) - new Vector2(0, Gap);
        (_textWrapper.Pivot, _textWrapper.Position) = _target.Control switch
        {
            null => (new Vector2(0.5f, 1), aboveGems),
            var control when control.FindParent<SidePanel>() is { } panel => FindPlaceBeside(panel),
            _ => (new Vector2(0.5f, 0), aboveGems with { Y = _imageFinger.Position.Y + FingerSize }),
        };
        _textWrapper.KeepInside(_target.Control != null ? Theme.ScreenMargin : FindFreeSky());
    }

    Edges FindFreeSky()
    {
        if (_hint!.IsForPlacing)
            return BelowStrip;
        return Services.Get<ManagerUI>().IsShow(EUIPanel.MobileMainSlimeFeed) ? BesideSheet : BesideMenu;
    }

    /// <summary>A panel that has made way for its field leaves room only below itself.</summary>
    (Vector2 Pivot, Vector2 Position) FindPlaceBeside(SidePanel panel)
    {
        var corner = Body.FromScreen(panel.ToScreen(panel.Size * Vector2.UnitY));
        return corner.X > Body.Size.X / 2
            ? (Vector2.One, corner - new Vector2(Gap, 0))
            : (new Vector2(0.5f, 0), Body.FromScreen(panel.ToScreen(panel.Size * new Vector2(0.5f, 1))) + new Vector2(0, Gap));
    }

    void Nod()
    {
        Tween.Complete(_textWrapper);
        _textWrapper.PunchScale(new Vector2(0.06f), 0.4f, vibrato: 4);
    }
}
