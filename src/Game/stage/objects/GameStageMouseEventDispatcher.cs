namespace SlimeFarm;

/// <summary>
/// The player's pointer on the stage. Only the topmost thing under it hears of it, and a gesture belongs to where it began: its drag and
/// its release reach the thing that was pressed, wherever the pointer is by then; only from a building it can be taken back. The
/// keyboard points too, until the pointer moves.
/// </summary>
public sealed class GameStageMouseEventDispatcher : Component, IUpdate
{
    /// <summary>Real seconds, like those of the double click: a stopped stage can still be touched.</summary>
    const double LongPress = 0.2;

    readonly BoxCollider[] _hits = new BoxCollider[StageHits.Most];
    BoxCollider? _topMost;
    Press? _press;
    BoxCollider? _pressedRight;
    (BoxCollider? On, double At) _lastClick;
    (BoxCollider? On, Vector2 RestingPointer) _keys;

    public void Update()
    {
        var cursor = Services.Get<ManagerCursor>();
        var canTouch = Input.IsPointerInside && !Ui.IsPointerOver && !cursor.IsGlobalClickBlocked;
        if (Input.Pointer != _keys.RestingPointer || !Ui.UsesKeys || !_keys.On.IsAlive())
            _keys = default;
        SetTopMost(_keys.On ?? (canTouch ? FindListening(cursor.CursorInteraction.Target) : null));
        if (cursor.IsGlobalClickBlocked)
            CancelDrag();
        if (canTouch && Input.WentDown(PointerButton.Left))
            Begin();
        else if (_press != null && Input.IsHeld(PointerButton.Left))
            Hold(_press);
        if (Input.WentUp(PointerButton.Left) && _press != null)
            Release(_press);
        HearRightButton(canTouch);
    }

    /// <summary>The keyboard has come to a thing, which takes that for the pointer; none when it has left the farm.</summary>
    public void PointByKey(StageObjectBase? thing)
    {
        _keys = (thing?.Viewer.Collider, Input.Pointer);
        if (thing != null)
            SetTopMost(_keys.On);
    }

    /// <summary>A click or a long press, whatever covers the thing.</summary>
    public void PressByKey(StageObjectBase thing, bool isLong)
    {
        PointByKey(thing);
        ListenerOf(_topMost)?.Dispatcher_OnLeftDown();
        if (isLong)
            ListenerOf(_topMost)?.Dispatcher_OnLongPress();
        ListenerOf(_topMost)?.Dispatcher_OnLeftUp();
    }

    /// <summary>The thing would hear of a click.</summary>
    public static bool CanTouch(StageObjectBase thing) =>
        thing.IsValid && ListenerOf(thing.Viewer.Collider) is { UseLeftClick: true };

    /// <summary>Ends the running gesture; a drag is told its end.</summary>
    public void CancelDrag()
    {
        var press = _press;
        _press = null;
        if (press is { IsDrag: true, Listener: var listener } && listener.IsAlive())
            listener.Parent.OnDragEnd();
    }

    protected override void OnEnabled() => Ui.SubjectOnStage = () => FindAtPointer()?.Object.GetInParent<StageObjectBase>()?.Subject;

    protected override void OnDisabled()
    {
        Ui.SubjectOnStage = null;
        _press = null;
        _pressedRight = null;
        _topMost = null;
        _lastClick = default;
        _keys = default;
    }

    BoxCollider? FindAtPointer()
    {
        var count = StageHits.At(Services.Get<ManagerCamera>().MainCamera.ScreenToWorld(Input.Pointer), _hits);
        return count == 0 ? null : _hits[count - 1];
    }

    /// <summary>A slime in the hand can be laid on its twins only, and those glow already. Gems come to every hand.</summary>
    BoxCollider? FindListening(object? inHand)
    {
        var found = FindAtPointer();
        return inHand is not StageActor_Slime || found?.Object.GetInParent<StagePropETC_Gem>() != null ? found : null;
    }

    /// <summary>A press that has called something off is used up by now, and its release means nothing.</summary>
    void HearRightButton(bool canTouch)
    {
        if (canTouch && Input.WentDown(PointerButton.Right))
        {
            _pressedRight = _topMost;
            ListenerOf(_pressedRight)?.Dispatcher_OnRightDown();
        }
        if (!Input.WentUp(PointerButton.Right))
            return;
        if (canTouch)
            ListenerOf(_pressedRight)?.Dispatcher_OnRightUp();
        _pressedRight = null;
    }

    void SetTopMost(BoxCollider? topMost)
    {
        if (topMost == _topMost)
            return;
        var old = _topMost;
        _topMost = topMost;
        if (old.IsAlive())
            old.Get<StageObjectMouseEventListener>()?.Dispatcher_OnTopMostChanged(false);
        ListenerOf(topMost)?.Dispatcher_OnTopMostChanged(true);
    }

    void Begin()
    {
        var listener = ListenerOf(_topMost) is { UseLeftClick: true } clickable ? clickable : null;
        _press = new Press(_topMost, listener, Input.Pointer, Clocks.Real.Now);
        listener?.Dispatcher_OnLeftDown();
    }

    void Hold(Press press)
    {
        if (ListenerOf(press.On) is not { } listener)
            return;
        var way = Input.Pointer - press.Point;
        var distance = way.Length();
        press.HasMoved |= distance > Input.Stillness;
        if (press.HasMoved && listener == press.Listener)
            Drag(press, listener, distance == 0 ? Vector2.Zero : way / distance, distance);
        else if (!press.HasMoved && !press.IsLong && Clocks.Real.Now - press.Time >= LongPress)
        {
            press.IsLong = true;
            listener.Dispatcher_OnLongPress();
        }
    }

    void Drag(Press press, StageObjectMouseEventListener listener, Vector2 direction, float distance)
    {
        if (!press.IsDrag)
        {
            press.IsDrag = true;
            listener.Parent.OnDragStart();
        }
        if (_press == press)
            listener.Parent.OnDragDirection(direction, distance);
    }

    void Release(Press press)
    {
        CancelDrag();
        if (ListenerOf(press.On) is { } listener && listener == press.Listener && !IsTakenBack(press))
            listener.Dispatcher_OnLeftUp();
        if (press.On == null || press.On != _topMost)
            return;
        var isSecond = _lastClick.On == press.On && Clocks.Real.Now - _lastClick.At <= Input.DoubleClick;
        _lastClick = isSecond ? default : (press.On, Clocks.Real.Now);
        if (isSecond)
            ListenerOf(press.On)?.Dispatcher_OnDoubleClick(Input.IsHeld(Key.LeftControl));
    }

    /// <summary>
    /// Who pulls the pointer off a building before he lets go has thought better of it, unless it was a quick click in passing. A slime
    /// walks away by itself.
    /// </summary>
    bool IsTakenBack(Press press) =>
        press.Listener?.Parent is StagePropBuilding && press.HasMoved && press.On != _topMost
        && Clocks.Real.Now - press.Time >= LongPress;

    /// <summary>What is switched off hears nothing, not even the rest of a press; only a drag is always told its end.</summary>
    static StageObjectMouseEventListener? ListenerOf(BoxCollider? collider) =>
        collider is { IsRunning: true } && collider.Get<StageObjectMouseEventListener>() is { IsRunning: true } listener ? listener : null;

    /// <summary>A press of the left button that has not been released yet.</summary>
    sealed class Press(BoxCollider? on, StageObjectMouseEventListener? listener, Vector2 point, double time)
    {
        public BoxCollider? On => on;

        public StageObjectMouseEventListener? Listener => listener;

        public Vector2 Point => point;

        public double Time => time;

        public bool HasMoved { get; set; }

        public bool IsDrag { get; set; }

        public bool IsLong { get; set; }
    }
}
