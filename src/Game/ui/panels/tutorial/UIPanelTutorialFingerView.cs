using SkiaSharp;

namespace SlimeFarm;

/// <summary>
/// A finger that taps on something, a frame around it, and the guide's words beside it. All of it lets the pointer through; who clicks
/// elsewhere makes the words start.
/// </summary>
public sealed class UIPanelTutorialFingerView : UIViewBase, IUpdate
{
    const float FingerSize = 112, Way = 50, FrameRoom = 26, Gap = 30;

    /// <summary>Room for what things on the farm say themselves.</summary>
    const float GapAboveThings = 140;

    /// <summary>Slimes walk on while the player reads.</summary>
    const float RoomForSlimes = 100;

    /// <summary>Words below this part of the screen hide nobody who stands on the lane.</summary>
    const float BelowLane = 0.77f;

    /// <summary>Where the tip lies in the finger's picture.</summary>
    static readonly Vector2 FingerTip = new(0.5f, 0.08f);

    /// <summary>To the left and upper edge of the screen, and to the right and lower one.</summary>
    static readonly Vector2 RoomBeforeFinger = new(5, 5), RoomAfterFinger = new(15, 30);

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
        MakeWay();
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
        var area = AreaOf(_framed.Box);
        _imageHighlight.Position = area.Min - new Vector2(FrameRoom);
        _imageHighlight.Size = area.Size + new Vector2(2 * FrameRoom);
    }

    /// <summary>What is seen in a box of the window, in units of the interface, y down.</summary>
    Bounds AreaOf(SKRect box) => new(Body.FromScreen(new Vector2(box.Left, box.Top)), Body.FromScreen(new Vector2(box.Right, box.Bottom)));

    /// <summary>With room for the hand, which hangs lower than what it pats.</summary>
    Bounds AreaOf(StageObjectBase thing)
    {
        var area = AreaOf(TutorialTarget.At(thing).Box);
        return area with { Max = area.Max + new Vector2(0, Gap) };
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
    /// On the lawn beside a side panel, else below the hand: the houses, the gems, a panel's title and its prices can still be seen.
    /// </summary>
    void UpdateTextWrapperPosition()
    {
        _room = Body.Size;
        var belowHand = new Vector2(Body.FromScreen(new Vector2(_target.Box.MidX, 0)).X, _imageFinger.Position.Y + FingerSize);
        (_textWrapper.Pivot, _textWrapper.Position) = _target.Control switch
        {
            null when FindOpenPanel() is { } panel => FindPlaceBeside(panel),
            null => (new Vector2(0.5f, 0), belowHand with { Y = Math.Max(belowHand.Y, BelowLane * Body.Size.Y) }),
            var control when control.FindParent<SidePanel>() is { } panel => FindPlaceBeside(panel),
            _ => (new Vector2(0.5f, 0), belowHand),
        };
        _textWrapper.KeepInside(Theme.ScreenMargin);
        StepAside();
    }

    /// <summary>A slime that has stopped behind the words would stay hidden. One that walks on soon comes out again.</summary>
    void MakeWay()
    {
        if (!_textWrapper.Visible || _textWrapper.Scale != Vector2.One || !FindThingsToSee().Any(
            thing => thing is not StageActorBase { NavAgent.IsMoving: true } && AreaOf(thing).Touches(AreaOf(_textWrapper.ScreenBounds))))
            return;
        var place = _textWrapper.Position;
        UpdateTextWrapperPosition();
        if (_textWrapper.Position != place)
            AnimateTextWrapper();
    }

    /// <summary>
    /// Whoever is to be patted wants to be seen: the words go just past him, beside a panel only away from it. Large ones that fit on
    /// neither side go above him.
    /// </summary>
    void StepAside()
    {
        var size = _textWrapper.Measure();
        var start = _textWrapper.Position - _textWrapper.Pivot * size;
        var last = FindOpenPanel() == null ? Body.Size.X - Theme.ScreenMargin - size.X : start.X;
        var taken = FindThingsToSee().Select(AreaOf).Where(area => area.Max.Y > start.Y && area.Min.Y < start.Y + size.Y).ToArray();
        var free = taken.SelectMany(area => new[] { area.Min.X - RoomForSlimes - size.X, area.Max.X + RoomForSlimes })
            .Select(x => Math.Max(Theme.ScreenMargin, Math.Min(x, last))).Append(start.X)
            .Where(x => !taken.Any(area => x > area.Min.X - size.X && x < area.Max.X))
            .OrderBy(x => Math.Abs(x - start.X)).ToArray();
        _textWrapper.Position += free.Length > 0
            ? new Vector2(free[0] - start.X, 0)
            : new Vector2(0, taken.Min(static area => area.Min.Y) - GapAboveThings - size.Y - start.Y);
    }

    /// <summary>None while the finger is on a panel.</summary>
    StageObjectBase[] FindThingsToSee() => _target.Thing is { } thing ? [thing, .. thing.Actors.Slimes] : [];

    /// <summary>While something is placed, panels can't be seen. One that is closing is in nobody's way any more.</summary>
    SidePanel? FindOpenPanel() => _hint!.IsForPlacing
        ? null
        : Ui.EnumerateVisible().OfType<SidePanel>().FirstOrDefault(static panel => panel.FindParent<UIViewBase>() is { IsShow: true });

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
