namespace SlimeFarm.Playtest;

/// <summary>One farm under the restless hand. After each burst of deeds it must come to rest, whole and alive.</summary>
public sealed class Rampage : IDisposable
{
    const int MostPranks = 2, LongestBurst = 8;

    /// <summary>How many deeds a fault tells of.</summary>
    const int Memory = 25;

    static readonly Vector2 Window = new(1280, 720);
    static readonly int[] Purses = [40, 3000, 100_000_000, 100_000_000, 100_000_000];

    readonly Player _player;
    readonly Random _random;
    readonly RestlessHand _hand;
    readonly Mischief _mischief;
    readonly FarmAtRest _rest;
    readonly Reach _reach;
    readonly Queue<string> _deeds = new();
    readonly HashSet<string> _pressed = [];
    readonly bool _tells;
    FarmRules _rules = new();
    Headcount _slimes = null!;
    Larder? _foods;
    GemBooks _books = null!;
    Furnishings _furnishings = null!;
    string? _fault;
    double _second;
    int _done;

    Rampage(int seed, bool tells)
    {
        (_random, _tells) = (new Random(seed), tells);
        _player = new Player(Window, seed % 2 == 0 ? "ko" : "en", seed);
        BusyYard.Begin(_player, _random);
        _reach = new Reach();
        _hand = new RestlessHand(_player, _random) { Clung = slime => _fault ??= $"{slime.Data.title} was called off and is lifted again" };
        _mischief = new Mischief(_player, _random, _hand) { Prepared = () => _foods?.Explain(), Succeeded = _reach.Finish };
        _rest = new FarmAtRest(_player, _random);
        FrameLoop.EndOfFrame.Subscribe(_ => Look());
        var press = Ui.Pressing!;
        Ui.Pressing = control => !Monkey.IsForbidden(control) && press(control) && Note(control);
    }

    /// <summary>Prints what went wrong and how to see it again; 0 when nothing did.</summary>
    /// <param name="seed">An even one is played in Korean.</param>
    /// <param name="deeds">How many.</param>
    /// <param name="tells">Prints each deed at once, and in the end what no hand has disturbed.</param>
    public static int Run(int seed, int deeds, bool tells)
    {
        using var rampage = new Rampage(seed, tells);
        try
        {
            rampage.Play(deeds);
            Console.WriteLine($"farm {seed}: {deeds} deeds, and at rest after each burst");
            if (tells)
                rampage._reach.Print();
            return 0;
        }
        catch (PlaytestException fault)
        {
            Console.WriteLine($"farm {seed}:\n  {string.Join("\n  ", rampage._deeds)}\n{fault.Message}");
            Console.WriteLine($"To see it again: hands --seed {seed} --deeds {rampage._done}");
            return 1;
        }
    }

    public void Dispose()
    {
        _slimes?.Dispose();
        _reach.Dispose();
        _player.Dispose();
    }

    void Play(int deeds)
    {
        Open();
        while (_done < deeds)
        {
            for (var pranks = _random.Next(MostPranks + 1); pranks > 0 && _done < deeds; pranks--)
                Do(_mischief.Begin);
            if (_random.Next(10) == 0 && _done < deeds)
                Do(FillPurse);
            for (var left = _random.Next(LongestBurst + 1); left > 0 && _done < deeds; left--)
                Do(_hand.Act);
            _hand.LetGo();
            if (_random.Next(40) == 0 && _done < deeds)
                Do(LeaveAndComeBack);
            Rest();
            Judge();
        }
    }

    void Open()
    {
        Rest();
        _slimes = new Headcount();
        _books = new GemBooks(_slimes);
        _books.Close(_player); // a pile may just have been in the air
        _furnishings = new Furnishings();
        _foods = new Larder();
        _pressed.Clear();
        _reach.Follow(Farms.Current);
    }

    void Do(Func<string> deed)
    {
        _done++;
        var (second, told) = (Clocks.Scaled.Now, deed());
        _deeds.Enqueue($"#{_done} second {second:0}: {told}");
        if (_deeds.Count > Memory)
            _deeds.Dequeue();
        if (_tells)
            Console.WriteLine(_deeds.Last());
        Expect(_fault);
    }

    /// <summary>Who has just been asked for gems may have none when he answers.</summary>
    string FillPurse()
    {
        var gems = Purses[_random.Next(Purses.Length)];
        _books.SetPurse(gems);
        return $"has {gems} gems from now on";
    }

    /// <summary>In the middle of everything: nothing of it may follow him to the title.</summary>
    string LeaveAndComeBack()
    {
        _slimes.Dispose();
        _books.Dispose();
        _foods?.Dispose();
        _foods = null;
        Farms.Leave(_player);
        _player.Wait(1);
        Expect(FarmAtRest.FindPanel(except: EUIPanel.Title) is { } panel ? panel + " on the title" : null);
        Farms.Load(_player, 0);
        _rules = new FarmRules();
        Open();
        return "leaves the farm and comes back";
    }

    void Rest()
    {
        var unrest = _rest.Await();
        Expect(_fault ?? unrest);
    }

    void Judge()
    {
        _player.WaitUntil(() => !_slimes.IsAnyoneArriving);
        Expect(_slimes.Close(_books.IsBought));
        Expect(_books.Close(_player));
        Expect(_furnishings.Close(_pressed));
        _pressed.Clear();
    }

    /// <summary>After every frame. The first fault counts.</summary>
    void Look()
    {
        _fault ??= _player.Errors.FirstOrDefault();
        _reach.Look();
        if (!Farms.IsPlaying())
            return;
        _fault ??= _foods?.Look();
        if (Clocks.Scaled.Now - _second < 1)
            return;
        _second = Clocks.Scaled.Now;
        _fault ??= _rules.Check((float)_second).FirstOrDefault();
    }

    bool Note(Control control)
    {
        _pressed.Add(control.Name ?? "");
        return true;
    }

    static void Expect(string? fault)
    {
        if (fault != null)
            throw new PlaytestException(fault);
    }
}
