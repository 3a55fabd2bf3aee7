namespace SlimeFarm.Engine;

/// <summary>
/// Brings the pointer to the controls. A gesture belongs to where it began: one that began on the stage never touches a control, one
/// that began on a control stays with it until the button is let go.
/// </summary>
static class UiPointer
{
    /// <summary>Beyond this way (in units) a press becomes a drag and may scroll.</summary>
    const float DragDistance = 8;

    static readonly PointerButton[] Buttons = [PointerButton.Left, PointerButton.Right, PointerButton.Middle];
    static readonly List<Control> Hovered = [];
    static readonly List<Control> Leaving = [];

    static Gesture? _gesture;
    static bool _stageHasPointer;
    static Vector2 _last;
    static (PointerButton Button, Vector2 Start, Aim Aim) _onStage;

    /// <summary>The last click, and what it was meant for.</summary>
    static (PointerButton Button, Vector2 Start, Aim Aim, double Until) _ended;

    /// <summary>So many have followed each other quickly at one place.</summary>
    static int _clicks;

    public static bool IsOver { get; private set; }

    /// <summary>What lies under the pointer, for whoever shows tips.</summary>
    public static Control? Hit { get; private set; }

    public static void Update()
    {
        var pointer = Input.Pointer;
        if (_gesture is { } running)
            Continue(running, pointer);
        var hit = Input.IsPointerInside ? Ui.Hit(pointer) : null;
        if (_gesture == null)
            Begin(hit, pointer);
        IsOver = hit != null || _gesture != null;
        Hit = _stageHasPointer ? null : hit;
        Hover(Hit);
        if (pointer != _last)
            Move(pointer);
        _last = pointer;
        if (Input.Wheel == 0 || hit == null)
            return;
        _ended = default; // another row has come below the pointer on purpose
        ScrollArea.Wheel(hit, Input.Wheel);
    }

    public static void Forget(Control control)
    {
        if (control.IsHovered)
        {
            Hovered.Remove(control);
            control.SetHovered(false);
        }
        if (Hit == control)
            Hit = null;
        if (_gesture?.Pressed == control)
            _gesture.Cancel();
    }

    public static void Reset()
    {
        Hovered.Clear();
        Hit = null;
        _gesture = null;
        _ended = default;
        _stageHasPointer = IsOver = false;
    }

    static bool IsNextClick(PointerButton button, Vector2 pointer) =>
        Clocks.Real.Now < _ended.Until && button == _ended.Button && IsNear(_ended.Start, pointer);

    static void Remember(PointerButton button, Vector2 start, Aim aim) =>
        _ended = (button, start, aim, Clocks.Real.Now + Input.DoubleClick);

    static void Begin(Control? hit, Vector2 pointer)
    {
        if (_stageHasPointer)
        {
            _stageHasPointer = Array.Exists(Buttons, Input.IsHeld);
            if (!_stageHasPointer)
                Remember(_onStage.Button, _onStage.Start, _onStage.Aim);
            return;
        }
        foreach (var button in Buttons)
        {
            if (!Input.WentDown(button))
                continue;
            var aim = Aim.At(hit); // known from the start: the click may change what it hits
            _clicks = IsNextClick(button, pointer) ? _clicks + 1 : 1;
            var isForOther = _ended.Aim.IsMissedBy(aim, _clicks);
            if (isForOther)
                Input.ConsumePresses();
            else
                UiKeyboard.PointerWentDown(hit);
            if (isForOther && aim.Panel != _ended.Aim.Panel)
                aim = _ended.Aim; // a third click is still for what the first one hit
            if (hit == null)
            {
                (_onStage, _stageHasPointer) = ((button, pointer, aim), Input.IsHeld(button));
                if (!_stageHasPointer)
                    Remember(button, pointer, aim);
                return;
            }
            _gesture = new Gesture(hit, button, pointer, aim, presses: !isForOther);
            if (!Input.IsHeld(button))
                Continue(_gesture, pointer);
            return;
        }
    }

    static bool IsNear(Vector2 start, Vector2 pointer) => Vector2.Distance(start, pointer) <= DragDistance * Screen.Scale;

    static void Continue(Gesture gesture, Vector2 pointer)
    {
        gesture.MoveTo(pointer);
        if (Input.IsHeld(gesture.Button) && !Input.WentUp(gesture.Button))
            return;
        _gesture = null;
        if (gesture.HasScrolled)
            _ended = default;
        else
            Remember(gesture.Button, gesture.Start, gesture.Aim);
        gesture.End();
    }

    /// <summary>Who is left hears of it before who is entered.</summary>
    static void Hover(Control? hit)
    {
        if (Hovered.Count > 0)
        {
            Leaving.AddRange(Hovered);
            foreach (var control in Leaving)
            {
                if (hit?.IsInside(control) != true && Hovered.Remove(control))
                    control.SetHovered(false);
            }
            Leaving.Clear();
        }
        for (var control = hit; control is { IsHovered: false, IsShown: true }; control = control.Parent)
        {
            Hovered.Add(control);
            control.SetHovered(true);
        }
    }

    static void Move(Vector2 pointer)
    {
        for (var i = Hovered.Count - 1; i >= 0 && i < Hovered.Count; i--)
            Hovered[i].OnPointerMove(Hovered[i].FromScreen(pointer));
    }

    /// <summary>What a click is meant for.</summary>
    /// <param name="Panel">What lies directly on a canvas; none on the stage.</param>
    /// <param name="Button">Its name, if it has one: lists use their rows again.</param>
    /// <param name="Subject">All that it was about, as one number.</param>
    /// <param name="Step">The subject of the button itself, which may change with each click.</param>
    internal readonly record struct Aim(Control? Panel, object? Button, int Subject, object? Step)
    {
        public static Aim At(Control? hit)
        {
            if (hit == null)
                return new Aim(null, null, Ui.SubjectOnStage?.Invoke()?.GetHashCode() ?? 0, null);
            var (panel, subject, pressed) = (hit, 0, hit.FindParent<Pressable>());
            for (var at = hit; at is not (null or UiCanvas); at = at.Parent)
            {
                panel = at;
                if (at != pressed && at.Subject is { } part)
                    subject = HashCode.Combine(subject, part);
            }
            return new Aim(panel, pressed?.Name ?? (object?)pressed, subject, pressed?.Subject);
        }

        /// <summary>
        /// The second half of a double click is meant for what was there at the first, which may have opened, closed, moved or changed
        /// something: neither for what has come there, nor for what has come to light. Who goes on clicking a button wants its next steps.
        /// </summary>
        /// <param name="next">What the next click, or Enter, would hit.</param>
        /// <param name="count">So many have followed each other quickly, with that one.</param>
        public bool IsMissedBy(Aim next, int count) => count > 1 && this != (count == 2 ? next : next with { Step = Step });
    }

    /// <summary>What happens between a button's going down on the interface and its going up.</summary>
    sealed class Gesture(Control hit, PointerButton button, Vector2 pointer, Aim aim, bool presses)
    {
        readonly ScrollArea? _area = hit.FindParent<ScrollArea>();
        Vector2 _last = pointer;

        public PointerButton Button => button;

        public Vector2 Start { get; } = pointer;

        public Aim Aim => aim;

        public bool HasScrolled { get; private set; }

        public Pressable? Pressed { get; private set; } = presses ? Press(hit, button, pointer) : null;

        public void MoveTo(Vector2 to)
        {
            if (to == _last)
                return;
            if (!HasScrolled && _area != null && button == PointerButton.Left && Pressed is not { HoldsPointer: true })
                HasScrolled = !IsNear(Start, to) && TryScroll(to);
            if (HasScrolled)
                _area!.Drag(to - _last);
            else
                Pressed?.OnPressMove(Pressed.FromScreen(to));
            _last = to;
        }

        public void End()
        {
            if (HasScrolled)
                ScrollArea.LetGo();
            if (Pressed is not { } pressed)
                return;
            Pressed = null;
            pressed.EndPress(button, Input.IsPointerInside && pressed.IsTouchable && Ui.Hit(_last)?.IsInside(pressed) == true);
        }

        public void Cancel()
        {
            var pressed = Pressed;
            Pressed = null;
            pressed?.EndPress(button, isClick: false);
        }

        bool TryScroll(Vector2 to)
        {
            if (!_area!.CanDrag(to - Start))
                return false;
            Cancel();
            return true;
        }

        static Pressable? Press(Control hit, PointerButton button, Vector2 pointer)
        {
            var pressed = hit.FindParent<Pressable>();
            if (pressed is not { IsEnabled: true, IsTouchable: true })
                return null;
            pressed.BeginPress(button, pressed.FromScreen(pointer));
            return pressed;
        }
    }
}
