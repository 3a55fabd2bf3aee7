namespace SlimeFarm.Engine;

/// <summary>
/// What the player's hands do, frame by frame. The window (or a script) feeds events at any time; they become visible with the next
/// frame, and a press and release between two frames are both seen.
/// </summary>
public static class Input
{
    /// <summary>Real seconds after a click in which the next one at the same place is the second half of a double click.</summary>
    public const double DoubleClick = 0.4;

    /// <summary>Who has gone on pressing a key for so many real seconds has seen what came meanwhile, and means that.</summary>
    public const double Impatience = 1.5;

    /// <summary>Pixels that a resting hand may move.</summary>
    public const float Stillness = 5;

    static readonly ButtonSet<PointerButton> Buttons = new();
    static readonly ButtonSet<Key> Keys = new();
    static string _typed = "";
    static float _wheel;
    static double _lastHeld, _lastMoved;
    static Vector2 _restingPointer;
    static bool _arePressesConsumed;

    /// <summary>Nothing that the player does is heard, from the next frame on. What he holds is let go.</summary>
    public static bool IsMuted { get; set; }

    /// <summary>Real seconds since a button or key was last held.</summary>
    public static double HeldNothingFor => Clocks.Real.Now - _lastHeld;

    /// <summary>The same for a hand that doesn't move the pointer either: who sweeps something up presses nothing.</summary>
    public static double RestedFor => Clocks.Real.Now - Math.Max(_lastHeld, _lastMoved);

    /// <summary>In pixels of the window, y down.</summary>
    public static Vector2 Pointer { get; private set; }

    /// <summary>False while the pointer is outside the window: then nothing is hit.</summary>
    public static bool IsPointerInside { get; private set; }

    /// <summary>Notches turned in this frame, up is positive.</summary>
    public static float Wheel { get; private set; }

    /// <summary>Finished text that was typed in this frame.</summary>
    public static string TypedText { get; private set; } = "";

    /// <summary>Text that is still being composed, as in Korean.</summary>
    public static string Composition { get; private set; } = "";

    public static bool WentDown(PointerButton button) => !_arePressesConsumed && Buttons.IsNew(button);

    public static bool WentUp(PointerButton button) => Buttons.Up.Contains(button);

    public static bool IsHeld(PointerButton button) => Buttons.Held.Contains(button);

    public static bool WentDown(Key key) => IsOnMouse(key) ? WentDown(ButtonOf(key)) : !_arePressesConsumed && Keys.IsNew(key);

    /// <summary>The button went down in this frame, and nobody has used that press yet: from now on it is used up.</summary>
    public static bool Take(PointerButton button) => WentDown(button) && Buttons.Taken.Add(button);

    /// <inheritdoc cref="Take(PointerButton)"/>
    public static bool Take(Key key) => IsOnMouse(key) ? Take(ButtonOf(key)) : WentDown(key) && Keys.Taken.Add(key);

    public static bool IsHeld(Key key) => IsOnMouse(key) ? IsHeld(ButtonOf(key)) : Keys.Held.Contains(key);

    public static bool IsAnythingHeld => Buttons.Held.Count + Keys.Held.Count > 0;

    public static bool IsOnMouse(Key key) => key is >= Key.Mouse0 and <= Key.Mouse2;

    /// <summary>Keys that went down in this frame, in the order of <see cref="Key"/>.</summary>
    public static IReadOnlyCollection<Key> KeysDown => _arePressesConsumed ? Array.Empty<Key>() : Keys.Down;

    /// <summary>
    /// The presses of this frame have done their work: whoever asks later does not hear of them. For what begins to listen because of a
    /// press, and must not take that press for its own. What is held stays held.
    /// </summary>
    public static void ConsumePresses() => _arePressesConsumed = true;

    public static void FeedPointer(Vector2 position, bool inside = true)
    {
        Pointer = position;
        IsPointerInside = inside;
    }

    public static void FeedButton(PointerButton button, bool down) => Buttons.Feed(button, down);

    public static void FeedKey(Key key, bool down) => Keys.Feed(key, down);

    public static void FeedWheel(float notches) => _wheel += notches;

    public static void FeedText(string text) => _typed += text;

    public static void FeedComposition(string text) => Composition = text;

    /// <summary>The window lost the keyboard: nothing stays held.</summary>
    public static void ReleaseAll()
    {
        Buttons.ReleaseAll();
        Keys.ReleaseAll();
    }

    internal static void BeginFrame()
    {
        if (IsMuted)
            Mute();
        Buttons.BeginFrame();
        Keys.BeginFrame();
        _arePressesConsumed = false;
        if (Buttons.IsInUse || Keys.IsInUse)
            _lastHeld = Clocks.Real.Now;
        if (Vector2.Distance(Pointer, _restingPointer) > Stillness)
            (_restingPointer, _lastMoved) = (Pointer, Clocks.Real.Now);
        (Wheel, _wheel) = (_wheel, 0);
        (TypedText, _typed) = (_typed, "");
    }

    internal static void Reset()
    {
        IsMuted = false;
        ReleaseAll();
        BeginFrame();
        BeginFrame();
        Composition = "";
        IsPointerInside = false;
        _lastHeld = _lastMoved = 0; // the clock begins anew too
    }

    static void Mute()
    {
        Buttons.Forget();
        Keys.Forget();
        ReleaseAll();
        (_wheel, _typed, Composition) = (0, "", "");
    }

    static PointerButton ButtonOf(Key key) => (PointerButton)(key - Key.Mouse0);

    sealed class ButtonSet<T> where T : struct, Enum
    {
        readonly List<(T Button, bool Down)> _fed = [];

        public readonly SortedSet<T> Down = [];
        public readonly SortedSet<T> Up = [];
        public readonly SortedSet<T> Held = [];

        /// <summary>Presses of this frame that have done their work.</summary>
        public readonly SortedSet<T> Taken = [];

        public bool IsInUse => Held.Count + Up.Count > 0;

        public bool IsNew(T button) => Down.Contains(button) && !Taken.Contains(button);

        public void Feed(T button, bool down) => _fed.Add((button, down));

        /// <summary>What was fed for the next frame never happened.</summary>
        public void Forget() => _fed.Clear();

        public void ReleaseAll()
        {
            foreach (var button in Held)
                _fed.Add((button, false));
        }

        public void BeginFrame()
        {
            if (Down.Count + Up.Count > 0)
            {
                Down.Clear();
                Up.Clear();
                Taken.Clear();
            }
            foreach (var (button, down) in _fed)
            {
                if (down && Held.Add(button))
                    Down.Add(button);
                else if (!down && Held.Remove(button))
                    Up.Add(button);
            }
            _fed.Clear();
        }
    }
}
