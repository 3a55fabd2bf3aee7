namespace SlimeFarm.Engine;

/// <summary>
/// The focus and its way: Tab goes through the controls in their order, arrows go to the nearest one, all within the foremost
/// panel (<see cref="Control.IsFocusScope"/>). It follows the player into a panel that opens, and back out of it. Keys that are held
/// repeat.
/// </summary>
static class UiKeyboard
{
    const double RepeatDelay = 0.4;
    const double RepeatPeriod = 0.035;

    /// <summary>Enter that comes again so soon is pressed before anybody can have seen what the first one did.</summary>
    const double DoublePress = 0.3;

    /// <summary>From control to control, where the eye has to follow.</summary>
    const double StepPeriod = 0.12;

    /// <summary>Units that an arrow scrolls where no further control lies.</summary>
    const float ScrollStep = 240;

    /// <summary>An arrow leaves a list only at its end: what is scrolled out of view lies behind the controls around it.</summary>
    const float OutOfList = 1e6f;

    /// <summary>Right of a wide button lies what stands beside it, not the right one of two below it.</summary>
    const float AboveOrBelow = 1e5f;

    static readonly List<Pressable> Reachable = [];

    /// <summary>Where the focus would still be, had no panel come before it; the latest last.</summary>
    static readonly List<Pressable> Trail = [];

    static Key _repeated;
    static double _nextRepeat;
    static long _typedIn = -1;

    /// <summary>
    /// The last Enter or space bar: what it was meant for, how many have followed each other quickly, and when one last hit something.
    /// </summary>
    static (Key Key, UiPointer.Aim Aim, int Presses, double Until, double Hit) _pressed;

    public static Pressable? Focused { get; private set; }

    /// <summary>The focus came by keyboard; after a click nobody wants to see a ring.</summary>
    public static bool ShowsFocus { get; private set; }

    public static bool IsTyping => Focused is TextField || _typedIn == FrameLoop.Frame;

    /// <summary>Who hears the next key first; none while the focus waits behind a panel or in one that moves.</summary>
    static Pressable? Hearer => Focused != null && (Focused is TextField || CanReach(Focused)) ? Focused : null;

    public static void Update()
    {
        ForgetHidden();
        if (ShowsFocus)
            FollowPanels();
        if (Focused is TextField)
            _typedIn = FrameLoop.Frame;
        (Focused as TextField)?.Type();
        if (Input.KeysDown.Count > 0)
            PressNew();
        if (_repeated == Key.None || !Input.IsHeld(_repeated))
            _repeated = Key.None;
        else if (Clocks.Real.Now >= _nextRepeat && Focused != null && (Focused.RepeatsKeys || Direction(_repeated) != null))
        {
            _nextRepeat = Clocks.Real.Now + RepeatPeriod;
            Press(_repeated);
        }
    }

    public static void Focus(Pressable? control, bool show)
    {
        ShowsFocus = show;
        if (control == Focused)
            return;
        var last = Focused;
        Focused = control;
        last?.SetFocused(false);
        if (last != null && (control == null || CanReach(last)))
            Trail.Remove(last); // it was left on purpose
        if (control == null)
            return;
        Trail.Remove(control);
        Trail.Add(control);
        control.SetFocused(true);
        if (show)
            control.FindParent<ScrollArea>()?.Reveal(control);
    }

    /// <summary>
    /// The keyboard can do no more than the pointer: nothing in locked canvases or behind a panel, nothing that a tutorial refuses.
    /// </summary>
    public static bool CanReach(Pressable control) => CanReach(control, Ui.FrontmostScope());

    /// <summary>A press anywhere ends the focus, unless it goes to the text that is being edited.</summary>
    public static void PointerWentDown(Control? hit)
    {
        if (Focused != null && hit?.IsInside(Focused) != true)
            Focus(null, show: false);
        ShowsFocus = false;
        Trail.Clear();
    }

    public static void Reset()
    {
        (Focused, ShowsFocus) = (null, false);
        Trail.Clear();
        _repeated = Key.None;
        _typedIn = -1;
        _pressed = default;
    }

    /// <summary>Once a frame, not when they are hidden: a list that is filled anew hides its rows and shows them again at once.</summary>
    static void ForgetHidden()
    {
        Trail.RemoveAll(static control => !control.IsShown);
        if (Focused is not { IsShown: false } gone)
            return;
        Focus(null, ShowsFocus);
        if (ShowsFocus && gone.Parent is { IsShown: true } && Ui.FrontmostScope() is { } scope && gone.IsInside(scope))
            FocusNeighbour(gone);
    }

    /// <summary>Of a list whose row is sold out the next one follows, not the first button of the page.</summary>
    static void FocusNeighbour(Pressable gone)
    {
        FindReachable();
        if (Reachable.MinBy(control => Vector2.Distance(Middle(control), Middle(gone))) is { } nearest)
            Focus(nearest, show: true);
    }

    /// <summary>While a panel moves nothing in it can be reached, and the focus waits where it is.</summary>
    static void FollowPanels()
    {
        var scope = Ui.FrontmostScope();
        if (Focused != null && CanReach(Focused, scope))
            return;
        for (var i = Trail.Count - 1; i >= 0; i--)
        {
            if (!CanReach(Trail[i], scope))
                continue;
            Focus(Trail[i], show: true);
            return;
        }
        if (scope != null)
            Begin();
    }

    static void PressNew()
    {
        foreach (var key in Input.KeysDown)
        {
            if (!Input.WentDown(key)) // an earlier key has used the presses up
                return;
            (_repeated, _nextRepeat) = (key, Clocks.Real.Now + RepeatDelay);
            if (IsMeantForOther(key))
                Input.Take(key);
            else
                Press(key);
        }
    }

    /// <summary>As with a double click, the second one is meant for what the first one hit, not for what has the focus by now.</summary>
    static bool IsMeantForOther(Key key)
    {
        var (last, now) = (_pressed, Clocks.Real.Now);
        if (key is not (Key.Return or Key.KeypadEnter or Key.Space))
        {
            _pressed = default;
            return false;
        }
        var aim = Hearer is { } hearer ? UiPointer.Aim.At(hearer) : default;
        var presses = key == last.Key && now < Math.Min(last.Until, last.Hit + Input.Impatience) ? last.Presses + 1 : 1;
        var isForOther = last.Aim.IsMissedBy(aim, presses);
        var hits = !isForOther && (aim != default || Ui.StageHearsKeys);
        _pressed = (key, isForOther ? last.Aim : aim, presses, now + DoublePress, hits ? now : last.Hit);
        return isForOther;
    }

    static void Press(Key key)
    {
        var focused = Hearer;
        if (focused != null && focused.OnKey(key))
        {
            ShowsFocus |= focused is not TextField; // who types a name may have clicked his way there
            Input.Take(key);
        }
        else if (key != Key.Tab && (focused == null || !ShowsFocus || Direction(key) != null) && Ui.StageHearsKeys)
            LeaveToStage(focused);
        else if (key == Key.Tab && focused != null)
            Step(focused, Input.IsHeld(Key.LeftShift) || Input.IsHeld(Key.RightShift) ? -1 : 1);
        else if (Direction(key) is { } way && focused != null)
            Go(focused, way, isHeld: !Input.WentDown(key));
        else if (key == Key.Tab || Direction(key) != null)
            Begin();
    }

    /// <summary>With the next key the player means what waits on the stage, not the button that he has come from.</summary>
    static void LeaveToStage(Pressable? focused)
    {
        _repeated = Key.None;
        if (focused != null)
            Focus(null, ShowsFocus);
    }

    static void Begin()
    {
        FindReachable();
        Pressable? first = null;
        foreach (var control in Reachable)
        {
            if (first == null || Appeal(control) > Appeal(first))
                first = control;
        }
        if (first != null)
            Focus(first, show: true);

        static int Appeal(Pressable control) => 2 * control.FocusRank + (control.IsButton ? 1 : 0);
    }

    static void Step(Pressable from, int by)
    {
        FindReachable();
        if (Reachable.Count > 0)
            Focus(Reachable[(Reachable.IndexOf(from) + by + Reachable.Count) % Reachable.Count], show: true);
    }

    /// <summary>
    /// To the control that lies nearest in a direction; what lies aside counts as farther away. A held arrow stops at its list's end.
    /// </summary>
    static void Go(Pressable from, Vector2 way, bool isHeld)
    {
        _nextRepeat = Math.Max(_nextRepeat, Clocks.Real.Now + StepPeriod);
        FindReachable();
        var (best, nearest) = (from, float.PositiveInfinity);
        var (start, list) = (Middle(from), from.FindParent<ScrollArea>());
        var edge = Math.Abs(Vector2.Dot(from.ToScreen(from.Size) - start, way));
        foreach (var control in Reachable)
        {
            var gap = Middle(control) - start;
            var ahead = Vector2.Dot(gap, way);
            var distance = ahead + (control.IsWide && way.X == 0 ? 0 : 3 * (gap - ahead * way).Length())
                + (ahead > edge ? 0 : AboveOrBelow) + (list == null || control.IsInside(list) ? 0 : OutOfList);
            if (ahead > 1 && distance < nearest && !IsDetail(control))
                (best, nearest) = (control, distance);
        }
        if (isHeld && list != null && !best.IsInside(list))
            return;
        var page = list == null ? FindPage(from, best, way) : best == from ? list : null;
        Focus(page == null ? EntranceTo(best, from) ?? best : from, show: true);
        page?.MoveTo(page.Shift + way * ScrollStep, 0.2f);
    }

    /// <summary>The entrance of the outermost group that the focus comes to.</summary>
    static Pressable? EntranceTo(Control goal, Pressable from)
    {
        Pressable? entrance = null;
        for (var group = goal.Parent; group != null && !from.IsInside(group); group = group.Parent)
            entrance = group.Entrance?.Invoke() is { IsInReach: true } found ? found : entrance;
        return entrance;
    }

    /// <summary>
    /// Words on the way are read to their end before the focus passes them. Where no further control lies, the nearest list scrolls.
    /// </summary>
    static ScrollArea? FindPage(Pressable from, Pressable to, Vector2 way)
    {
        var (start, end) = (Middle(from), Vector2.Dot(Middle(to) - Middle(from), way));
        return Ui.FrontmostScope() is not { } scope ? null : Ui.EnumerateVisible().OfType<ScrollArea>()
            .Where(area => area.IsInside(scope) && area.Range != Vector2.Zero && (to == from || IsPassed(area)))
            .MinBy(area => Math.Abs(Middle(area).X - start.X));

        bool IsPassed(ScrollArea area) =>
            area.CanMove(way) && Vector2.Dot(Middle(area) - start, way) is > 0 and var ahead && ahead < end
            && start.X > area.ScreenBounds.Left && start.X < area.ScreenBounds.Right
            && !Reachable.Exists(control => control.IsInside(area));
    }

    static void FindReachable()
    {
        Reachable.Clear();
        if (Ui.FrontmostScope() is { } scope)
            Collect(scope);
        else
            Array.ForEach(Ui.Canvases, Collect);
    }

    static void Collect(Control control)
    {
        if (!control.Visible)
            return;
        if (control is Pressable pressable && CanReach(pressable, scope: null))
            Reachable.Add(pressable);
        for (var i = 0; control.HasChildren && i < control.Children.Count; i++)
            Collect(control.Children[i]);
    }

    static bool CanReach(Pressable control, Control? scope) =>
        control is { Focusable: true, IsShown: true, IsEnabled: true, IsTouchable: true }
        && (control.IsButton || control is TextField || OnlyTells(control))
        && (scope == null || control.IsInside(scope));

    /// <summary>It has a tip that can be read nowhere else: a button in it would show the same one.</summary>
    static bool OnlyTells(Pressable control) => control.Tip != null && !HasButton(control);

    /// <summary>Part of something that can be read as a whole: Tab stops there too, arrows pass it.</summary>
    static bool IsDetail(Pressable control) =>
        control is { IsButton: false, Tip: not null } && control.Parent?.FindParent<Pressable>() is { Tip: not null };

    static bool HasButton(Control control)
    {
        for (var i = 0; control.HasChildren && i < control.Children.Count; i++)
        {
            var child = control.Children[i];
            if (child.Visible && (child is Pressable { IsButton: true, Enabled: true } || HasButton(child)))
                return true;
        }
        return false;
    }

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
