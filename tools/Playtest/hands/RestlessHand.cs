namespace SlimeFarm.Playtest;

/// <summary>
/// Presses, drags and types on anything, in the middle of anything. It likes best what has just opened, what is in use, and where it has
/// pressed a moment ago. Each deed says what it was.
/// </summary>
public sealed class RestlessHand
{
    /// <summary>Frames between two deeds: often none, sometimes long enough to see what has come of it.</summary>
    static readonly int[] Pauses = [0, 1, 2, 4, 8, 12, 20, 30, 50, 90];

    /// <summary>Seconds of a frame now and then: the machine was busy.</summary>
    const float Hiccup = 0.4f;

    const int ScrollFrames = 18;

    /// <summary>Seconds that it lies in wait.</summary>
    const float LongestAmbush = 3;

    static readonly Key[] Keys =
    [
        Key.Escape, Key.Escape, Key.Escape, Key.Return, Key.Return, Key.Space, Key.Tab, Key.LeftArrow, Key.RightArrow, Key.UpArrow,
        Key.DownArrow, Key.Delete, Key.Equals, Key.Minus,
    ];

    static readonly Key[] Arrows = [Key.LeftArrow, Key.RightArrow, Key.LeftArrow, Key.RightArrow, Key.UpArrow, Key.DownArrow];

    /// <summary>They do something with what the arrows have led to.</summary>
    static readonly Key[] Grips = [Key.Space, Key.Space, Key.Return, Key.Return, Key.Escape, Key.Tab];

    readonly Player _player;
    readonly Random _random;
    readonly Deed[] _deeds;
    Aim? _last;

    public RestlessHand(Player player, Random random)
    {
        (_player, _random) = (player, random);
        _deeds =
        [
            new(34, Click), new(14, DoubleClick), new(8, ClickRowTwice), new(2, ClickOften), new(8, Hold), new(16, Drag), new(12, Ambush),
            new(7, RightClick), new(17, PressKey), new(8, WalkByKeys), new(2, Point), new(2, Scroll),
        ];
    }

    /// <summary>Whom it would rather touch than anything else: somebody in the middle of something.</summary>
    public StageActorBase? Favourite { get; set; }

    /// <summary>Hears of a slime that the hand has called off, and that hung from it again before the button was up.</summary>
    public Action<StageActor_Slime>? Clung { get; init; }

    static StageActor_Slime? Held => Services.Get<ManagerCursor>().CursorInteraction.Target as StageActor_Slime;

    /// <summary>Does something, and says what.</summary>
    public string Act()
    {
        if (_random.Next(40) == 0)
            _player.Step(Hiccup);
        var deed = _deeds.Draw(_random, static one => one.Weight).Do();
        Pass(Pauses[_random.Next(Pauses.Length)]);
        return deed;
    }

    /// <summary>Lets go of everything and leaves the window.</summary>
    public void LetGo()
    {
        Input.ReleaseAll();
        Input.FeedPointer(Input.Pointer, inside: false);
        _player.Step();
    }

    /// <summary>Sometimes something else is pressed before it lets go; answers what.</summary>
    public string Drag(Vector2 from, Vector2 to)
    {
        _player.Point(from);
        Input.FeedButton(PointerButton.Left, true);
        _player.Step();
        var steps = _random.Next(3, 25);
        for (var i = 1; i <= steps; i++)
            _player.Point(Vector2.Lerp(from, to, i / (float)steps));
        Pass(_random.Next(30));
        var (meanwhile, held) = (_random.Next(6), Services.Get<ManagerUI>().IsAsking ? null : Held);
        if (meanwhile == 0)
            _player.Press(Key.Escape);
        else if (meanwhile == 1)
            Press(PointerButton.Right, 1);
        else if (meanwhile == 2)
            Input.FeedPointer(to, inside: false);
        if (meanwhile < 2 && held != null && Held == held)
            Clung?.Invoke(held);
        Input.FeedButton(PointerButton.Left, false);
        _player.Step();
        return meanwhile switch
        {
            0 => ", with Escape in between",
            1 => ", with the right button in between",
            2 => ", out of the window",
            _ => "",
        };
    }

    /// <summary>Where the thing can be touched, or at least its middle.</summary>
    public static Vector2 PointAt(StageObjectBase thing) =>
        Hand.Find(thing) ?? thing.MainCamera.WorldToScreen(thing.Viewer.Collider.Bounds.Center);

    public void Pass(int frames)
    {
        for (var i = 0; i < frames; i++)
            _player.Step();
    }

    /// <summary>The first click may take a row out of a list: the second must not take the next one, which has moved up.</summary>
    public void ClickTwice(Vector2 pixel)
    {
        _player.Point(pixel);
        var button = Ui.Hit(pixel)?.FindParent<Pressable>();
        var list = button == null ? null : FindList(button);
        var before = CountRows(list);
        Press(PointerButton.Left, _random.Next(3));
        Pass(_random.Next(12));
        Press(PointerButton.Left, _random.Next(3));
        var taken = before - CountRows(list);
        if (taken > 1)
            throw new PlaytestException($"a double click on {button?.Name} has taken {taken} rows");
    }

    string Click()
    {
        var aim = Reach();
        Press(PointerButton.Left, _random.Next(3));
        return $"clicks {aim.Name}";
    }

    string DoubleClick()
    {
        var aim = Choose();
        ClickTwice(aim.Pixel);
        return $"double-clicks {aim.Name}";
    }

    string ClickOften()
    {
        var aim = Reach();
        for (var i = 0; i < 3; i++)
        {
            Press(PointerButton.Left, _random.Next(3));
            Pass(_random.Next(12));
        }
        return $"clicks three times {aim.Name}";
    }

    string ClickRowTwice()
    {
        if (Array.FindAll(FindButtons(isForemost: true), static one => FindList(one) != null).Draw(_random) is not { } button)
            return DoubleClick();
        button.FindParent<ScrollArea>()!.Reveal(button);
        Pass(ScrollFrames);
        var aim = AimAt(button);
        ClickTwice(aim.Pixel);
        return $"double-clicks {aim.Name} in a list";
    }

    /// <summary>What scrolls and holds the row of a button beside others.</summary>
    static Control? FindList(Control button)
    {
        if (button.FindParent<ScrollArea>() == null)
            return null;
        var row = button;
        while (row.Parent is { } list && list.Children.Count(other => other.Visible && other.GetType() == row.GetType()) < 2)
            row = list;
        return row.Parent?.FindParent<ScrollArea>() == null ? null : row.Parent;
    }

    /// <summary>Long lists have only those that are in view, and so may have fewer after any click.</summary>
    static int CountRows(Control? list) => list is Column or Grid or Flow ? list.Children.Count(static row => row.Visible) : 0;

    string Hold()
    {
        var aim = Reach();
        Press(PointerButton.Left, _random.Next(10, 45));
        return $"holds {aim.Name}";
    }

    string RightClick()
    {
        var aim = Reach();
        Press(PointerButton.Right, _random.Next(3));
        return $"clicks right on {aim.Name}";
    }

    string Point()
    {
        var aim = Reach();
        Pass(30);
        return $"points at {aim.Name}";
    }

    string Scroll()
    {
        var aim = Reach();
        _player.Scroll(aim.Pixel, _random.Next(-8, 9));
        return $"scrolls at {aim.Name}";
    }

    string PressKey()
    {
        var (key, isTwice) = (Keys[_random.Next(Keys.Length)], _random.Next(4) == 0);
        _player.Press(key);
        if (isTwice)
            _player.Press(key);
        return $"presses {key}{(isTwice ? " twice" : "")}";
    }

    /// <summary>Leads the focus somewhere and takes hold of what is there, several times in a row: so things are carried.</summary>
    string WalkByKeys()
    {
        var keys = new List<Key>();
        for (var walks = _random.Next(1, 5); walks > 0; walks--)
        {
            var arrow = Arrows[_random.Next(Arrows.Length)];
            for (var steps = _random.Next(4); steps > 0; steps--)
                Press(arrow);
            if (_random.Next(3) == 0)
                _player.Hold(arrow, _random.NextSingle());
            Press(Grips[_random.Next(Grips.Length)]);
        }
        return $"presses {string.Join(", ", keys)}";

        void Press(Key key)
        {
            keys.Add(key);
            _player.Press(key);
            Pass(_random.Next(6));
        }
    }

    string Drag()
    {
        var (from, to) = (Choose(), Choose());
        return $"drags {from.Name} to {to.Name}{Drag(from.Pixel, to.Pixel)}";
    }

    /// <summary>Waits until its favourite begins or ends something, and is there at once.</summary>
    string Ambush()
    {
        if (Favourite is not { IsValid: true } actor)
            return Point();
        var doing = Describe(actor);
        _player.WaitUntil(() => !actor.IsValid || Describe(actor) != doing, LongestAmbush);
        Pass(_random.Next(40));
        if (!actor.IsValid)
            return $"waits in vain for somebody who was at {doing}";
        var (aim, done) = (AimAt(actor), Describe(actor));
        if (_random.Next(3) == 0)
        {
            var to = Choose();
            return $"drags {aim.Name}, at {done}, to {to.Name}{Drag(aim.Pixel, to.Pixel)}";
        }
        _player.Point(aim.Pixel);
        Press(PointerButton.Left, _random.Next(3));
        return $"clicks {aim.Name}, at {done}";
    }

    static string Describe(StageActorBase actor) =>
        $"{actor.CommandRunner.CurrentCommand?.GetType().Name ?? $"{actor.FSMBehavior.GetCurrentBehaviorType()}"}"
        + (actor.BehaviorAI.IsBehaviorLocked ? $" for {actor.BehaviorAI.LockName}" : "")
        + (actor.Perch is { } perch ? $" on {perch.Data.title}" : "");

    void Press(PointerButton button, int frames)
    {
        Input.FeedButton(button, true);
        Pass(frames);
        Input.FeedButton(button, false);
        _player.Step();
    }

    Aim Reach()
    {
        var aim = Choose();
        _player.Point(aim.Pixel);
        return aim;
    }

    Aim Choose() => _last = _random.Next(100) switch
    {
        < 12 when _last != null => _last,
        < 30 when Favourite is { IsValid: true } => AimAt(Favourite),
        < 52 => FindButton(isForemost: true),
        < 56 => FindButton(isForemost: false),
        < 74 => FindThing(IsBusy),
        < 92 => FindThing(static thing => thing.IsValid),
        _ => FindPlace(),
    };

    Aim FindPlace()
    {
        var pixel = new Vector2(_random.Next((int)Screen.Size.X), _random.Next((int)Screen.Size.Y));
        return new Aim($"{pixel.X:0},{pixel.Y:0}", pixel);
    }

    /// <summary>The foremost panel is the one that has come last.</summary>
    Aim FindButton(bool isForemost) => FindButtons(isForemost).Draw(_random) is { } button ? AimAt(button) : FindPlace();

    static Pressable[] FindButtons(bool isForemost)
    {
        var all = Ui.EnumerateVisible().OfType<Pressable>().Where(static button => button is { Enabled: true, Size.X: > 0 }).ToArray();
        var panels = Array.FindAll(Array.ConvertAll(all, FindPanel), static panel => panel is { PanelType: not EUIPanel.WorldHUD });
        var foremost = Array.FindLast(panels, panel => panel!.Parent == panels[0]!.Parent);
        return isForemost && foremost != null ? Array.FindAll(all, button => button.IsInside(foremost)) : all;
    }

    Aim FindThing(Predicate<StageObjectBase> isMeant)
    {
        if (!Farms.IsPlaying())
            return FindPlace();
        var farm = Farms.Current.Data;
        StageObjectBase[] things = [.. farm.Actors.GetAll(), .. farm.Props.GetAll()];
        return Array.FindAll(things, isMeant).Draw(_random) is { } thing ? AimAt(thing) : FindPlace();
    }

    /// <summary>Somebody uses it, or it has no time.</summary>
    static bool IsBusy(StageObjectBase thing) => thing.IsValid
        && (thing.IsReserved || thing is StageActorBase { BehaviorAI.IsBehaviorLocked: true } or StageActorBase { Perch: not null });

    static Aim AimAt(Pressable button)
    {
        var name = string.IsNullOrEmpty(button.Name) ? button.GetType().Name : button.Name;
        return new Aim($"{name} of {FindPanel(button)?.PanelType.ToString() ?? "the farm's interface"}", button.ToScreen(button.Size / 2));
    }

    static UIViewBase? FindPanel(Pressable button) => button.FindParent<UIViewBase>();

    static Aim AimAt(StageObjectBase thing) => new($"{thing.Data.title} #{thing.InstanceID}", PointAt(thing));

    sealed record Deed(int Weight, Func<string> Do);

    /// <summary>A place on the screen, and what is there.</summary>
    sealed record Aim(string Name, Vector2 Pixel);
}
