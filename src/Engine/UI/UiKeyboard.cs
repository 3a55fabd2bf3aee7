namespace SlimeFarm.Engine;

/// <summary>
/// The focus and its way: Tab goes through the controls in their order, arrows go to the nearest one, all within the foremost
/// panel (<see cref="Control.IsFocusScope"/>). Keys that are held repeat.
/// </summary>
static class UiKeyboard
{
    const double RepeatDelay = 0.4;
    const double RepeatPeriod = 0.035;

    static readonly List<Pressable> Reachable = [];

    static Key _repeated;
    static double _nextRepeat;
    static long _typedIn = -1;

    public static Control? Focused { get; private set; }

    /// <summary>The focus came by keyboard; after a click nobody wants to see a ring.</summary>
    public static bool ShowsFocus { get; private set; }

    public static bool IsTyping => Focused is TextField || _typedIn == FrameLoop.Frame;

    public static void Update()
    {
        if (Focused is TextField)
            _typedIn = FrameLoop.Frame;
        (Focused as TextField)?.Type();
        if (Input.KeysDown.Count > 0)
            PressNew();
        if (_repeated == Key.None || !Input.IsHeld(_repeated))
            _repeated = Key.None;
        else if (Clocks.Real.Now >= _nextRepeat && Focused is Pressable { RepeatsKeys: true })
        {
            _nextRepeat = Clocks.Real.Now + RepeatPeriod;
            Press(_repeated);
        }
    }

    public static void Focus(Control? control, bool show)
    {
        ShowsFocus = show;
        if (control == Focused)
            return;
        var last = Focused as Pressable;
        Focused = control;
        last?.OnFocusLost();
        (control as Pressable)?.OnFocused();
        if (show)
            control?.FindParent<ScrollArea>()?.Reveal(control);
    }

    /// <summary>A press anywhere ends the focus, unless it goes to the text that is being edited.</summary>
    public static void PointerWentDown(Control? hit)
    {
        if (Focused != null && hit?.IsInside(Focused) != true)
            Focus(null, show: false);
        ShowsFocus = false;
    }

    public static void Forget(Control control)
    {
        if (Focused == control)
            Focus(null, show: false);
    }

    public static void Reset()
    {
        Focused = null;
        _repeated = Key.None;
        _typedIn = -1;
    }

    static void PressNew()
    {
        foreach (var key in Input.KeysDown)
        {
            (_repeated, _nextRepeat) = (key, Clocks.Real.Now + RepeatDelay);
            Press(key);
        }
    }

    static void Press(Key key)
    {
        if (Focused is Pressable focused && (focused is TextField || CanReach(focused)) && focused.OnKey(key))
        {
            ShowsFocus = true;
            return;
        }
        if (key == Key.Tab)
            Step(Input.IsHeld(Key.LeftShift) || Input.IsHeld(Key.RightShift) ? -1 : 1);
        else if (Focused != null && Direction(key) is { } way)
            Go(Focused, way);
    }

    static void Step(int by)
    {
        FindReachable();
        if (Reachable.Count == 0)
            return;
        var at = Focused is Pressable focused ? Reachable.IndexOf(focused) : -1;
        var next = at < 0 ? (by > 0 ? 0 : Reachable.Count - 1) : (at + by + Reachable.Count) % Reachable.Count;
        Focus(Reachable[next], show: true);
    }

    /// <summary>To the control that lies nearest in a direction; what lies aside counts as farther away.</summary>
    static void Go(Control from, Vector2 way)
    {
        FindReachable();
        var (best, nearest) = ((Control?)null, float.PositiveInfinity);
        var start = Middle(from);
        foreach (var control in Reachable)
        {
            var gap = Middle(control) - start;
            var ahead = Vector2.Dot(gap, way);
            var distance = ahead + 3 * (gap - ahead * way).Length();
            if (ahead <= 1 || distance >= nearest)
                continue;
            (best, nearest) = (control, distance);
        }
        if (best != null)
            Focus(best, show: true);
    }

    static void FindReachable()
    {
        Reachable.Clear();
        var scope = Ui.FrontmostScope();
        foreach (var control in Ui.EnumerateVisible())
        {
            if (control is Pressable pressable && CanReach(pressable) && (scope == null || control.IsInside(scope)))
                Reachable.Add(pressable);
        }
    }

    /// <summary>The keyboard can do no more than the pointer: nothing in locked canvases, nothing that a tutorial refuses.</summary>
    static bool CanReach(Pressable control) =>
        control.Focusable && (control.IsButton || control is TextField) && control.IsEnabled && control.IsTouchable
        && (Ui.HitFilter?.Invoke(control) ?? true);

    static Vector2 Middle(Control control) => control.ToScreen(control.Size / 2);

    static Vector2? Direction(Key key) => key switch
    {
        Key.LeftArrow => -Vector2.UnitX,
        Key.RightArrow => Vector2.UnitX,
        Key.UpArrow => -Vector2.UnitY,
        Key.DownArrow => Vector2.UnitY,
        _ => null,
    };
}
