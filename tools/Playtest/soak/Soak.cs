using System.Diagnostics;
using System.Globalization;

namespace SlimeFarm.Playtest;

/// <summary>Lives through many days of a full farm as fast as the machine can, and fails as soon as a rule of the farm is broken.</summary>
public sealed class Soak : IDisposable
{
    const float Step = 0.1f;
    const int StepsInASecond = 10;

    /// <summary>Game seconds between two looks at how much lives.</summary>
    const int LookPause = 100;

    /// <summary>Game seconds from one picture to the next, and to the last.</summary>
    const int PicturePause = 50, PicturesEnd = 600;

    /// <summary>What a few slimes lose now and then, by day and by night: on a tended farm nobody would ever have to recover.</summary>
    const float Illness = 80;

    /// <summary>Game seconds from one illness to the next.</summary>
    const int IllnessPause = 250;

    /// <summary>What the farm shows is judged after so many; some of it comes late.</summary>
    const int FewestDays = 12;

    readonly Player _player;
    readonly Wall _wall = new();
    readonly FarmHand _hand = new();
    readonly FarmRules _rules = new();
    readonly Growth _growth = new();
    readonly LifeTable _lives = new();
    readonly FarmCensus _census;
    readonly Errands _errands;

    /// <summary>Where pictures of the first ten minutes go; empty for none.</summary>
    readonly string _pictures;

    /// <summary>Runs only while the game does.</summary>
    readonly Stopwatch _clock = new();

    int _seconds;

    Soak(Arguments arguments)
    {
        _pictures = arguments.Option("pictures");
        _player = new Player(arguments.Size, seed: arguments.Number("seed", 1));
        Clocks.Wall = _wall;
        Farms.Begin(_player);
        _census = new FarmCensus();
        _errands = new Errands(_player, _census);
        LiveAlone();
        _errands.Begin();
        FullFarm.Fill(_player, arguments.Number("slimes", FullFarm.Slimes));
        LetSlimesBeOld();
    }

    static GameStageDataPlayer_InGameTime Time => Farms.Current.Data.Player.Context.InGameTime;

    public static int Run(Arguments arguments)
    {
        using var soak = new Soak(arguments);
        var days = arguments.Number("days", FewestDays);
        soak.Live(days);
        soak._errands.Finish();
        soak._lives.Print();
        soak._census.Print();
        if (arguments.Option("note") is { Length: > 0 } note)
            soak._census.Note(note);
        else if (days >= FewestDays)
            soak.Fail(soak._census.FindMissing());
        Console.WriteLine(string.Create(
            CultureInfo.InvariantCulture, $"{soak._seconds / soak._clock.Elapsed.TotalSeconds:0} game seconds a second"));
        return 0;
    }

    public void Dispose()
    {
        _errands.Dispose();
        _census.Dispose();
        _player.Dispose();
    }

    /// <summary>
    /// First the farm's only slime is left to itself for two days: among many others it would never be lonely, bored or hungry. Its player
    /// has gems and a field, and does nothing with them until the guide has spoken of it.
    /// </summary>
    void LiveAlone()
    {
        Farms.AddGems(1000);
        Farms.Build(_player, "FarmField", 2.5f);
        for (var left = 2 * Time.DayTimeSeconds; left > 0; left--)
        {
            if (left == 300)
                Farms.Plant("Carrot");
            Farms.WelcomeNewSlimes();
            for (var i = 0; i < StepsInASecond; i++)
            {
                _player.Step(Step);
                _census.Look();
            }
            _census.LookRound();
        }
    }

    /// <summary>Those of such a farm came one after the other. From a certain level on they are known for their habits, too.</summary>
    static void LetSlimesBeOld()
    {
        var level = 0;
        foreach (var slime in Farms.Current.Data.Actors.Slimes)
        {
            slime.Status.Stats.Get(EStatusType.Level)!.SetStatus(level++);
            slime.Context.GrowUpRemainTime = -1; // the next level sets its clock right
            slime.Context.Statistics.LiveTime = level * Time.DayTimeSeconds;
        }
    }

    void Live(int days)
    {
        var first = Time.DayIndex;
        var middle = (Day: first + days / 2, Progress: Rng.Shared.Range(0.05f, 0.95f));
        var hasLeft = false;
        for (var today = first; today < first + days;)
        {
            LiveASecond();
            if (_pictures != "" && _seconds <= PicturesEnd && _seconds % PicturePause == 0)
                _player.Shoot(Path.Combine(_pictures, $"{_seconds:000}.png"));
            if (!hasLeft && today == middle.Day && (Time.DayProgress01 - Time.GetDawnStart01() + 1) % 1 >= middle.Progress)
            {
                hasLeft = true;
                FullFarm.BuyAnother(_player);
                for (var i = 0; i < 20; i++)
                    LiveASecond();
                LeaveAndComeBack();
            }
            if (_seconds % LookPause == 0)
                _growth.Look();
            if (_seconds % IllnessPause == 0)
                MakeIll();
            if (Time.DayIndex == today)
                continue;
            today = Time.DayIndex;
            Fail(_growth.EndDay());
        }
    }

    /// <summary>Nobody who should rather eat.</summary>
    static void MakeIll()
    {
        foreach (var slime in Farms.Current.Data.Actors.Slimes
            .OrderByDescending(static slime => slime.Status.Stats.Get(EStatusType.Fullness)!.Current).Take(3))
            slime.Status.Stats.Get(EStatusType.Health)!.AdjustStatus(-Illness);
    }

    void LiveASecond()
    {
        _hand.Help();
        for (var i = 0; i < StepsInASecond; i++)
        {
            _clock.Start();
            _player.Step(Step);
            _clock.Stop();
            _census.Look();
        }
        _seconds++;
        _wall.Seconds++;
        _lives.Note();
        _census.LookRound();
        Fail(_player.Errors);
        Fail(_rules.Check(_seconds));
    }

    void Fail(IReadOnlyList<string> broken)
    {
        if (broken.Count == 0)
            return;
        throw new PlaytestException($"day {Time.DayIndex}, {Time.GetPhase()}, game second {_seconds}:\n  {string.Join("\n  ", broken)}");
    }

    /// <summary>Saves the farm and plays it again from its save, which must hold everything. Entering the farm changes it again.</summary>
    void LeaveAndComeBack()
    {
        var (before, changing) = (Look(), ListChanging());
        Farms.Leave(_player);
        Farms.Start(_player, 0);
        _player.WaitUntil(Reopening.IsLoaded);
        var after = Look();
        _player.WaitUntil(Farms.IsPlaying);
        Fail([.. FarmComparison.Compare(before, after)
            .Where(difference => !Array.Exists(changing, difference.Contains))
            .Select(static difference => "the load has changed " + difference)]);
    }

    /// <summary>
    /// What a load may change: it is counted and logged, which pushes old events out of a full log; who was off the ground is back there,
    /// who was leaving is gone, who ate, served, gathered gems, merged or was in a company begins anew. What was on its way has arrived.
    /// </summary>
    static string[] ListChanging() =>
    [
        $"/Stats/{(int)EStatisticsType.GameStartCount}:", "/WorldPosition/", "/Renderer_localScale/", "/EventLog/",
        nameof(GameStageDataContent.LogBenchController), nameof(GameStageDataContent.PlaygroundController),
        nameof(GameStageDataContent.SlimeCompanyController), nameof(Data_BuildingFountain.SlimeCountInPool),
        nameof(GameStageDataContent.SlimeMergeController),
        .. Farms.Current.Data.Actors.Slimes.Where(static slime => slime.Context.IsLeaved)
            .SelectMany(static slime => (string[])
                [$"{slime.InstanceID}", "/SlimeLeavedController/", $"/Stats/{(int)EStatisticsType.SlimesLeaved}:"]),
        .. Farms.Current.Data.Contents.Context.OnTheWay.Items.Keys.SelectMany(static type => (string[])
            [$"/Items/{(int)type}:", $"/Stats/{(int)EStatisticsType.ItemsGetGem}:", $"/Stats/{(int)EStatisticsType.MaxGemOwned}:"]),
        .. Farms.Current.Data.Actors.GetAll().Where(IsOffGround).Select(static actor => $"#{actor.InstanceID}/"),
        .. Farms.Current.Data.Actors.GetAll()
            .Where(static actor => actor.CommandRunner.GetAllCommand().Append(actor.CommandRunner.CurrentCommand).Any(static command =>
                    command is ServeFoodCommand or RobotCleaner_TakeGemCommand or SlimeMergeCommand or LookDirectionCommand)
                || Farms.Current.Data.Contents.Context.SlimeCompanyController.IsInCompany(actor.InstanceID))
            .Select(static actor => $"#{actor.InstanceID}/CommandRunner/"),
    ];

    static bool IsOffGround(StageActorBase actor) =>
        actor.Perch != null || actor.ReservedBy is StagePropBuilding || !actor.NavAgent.NavMap.Contains(actor.GetWorldPosition());

    static SaveFile Look()
    {
        var farm = new SaveFile();
        Farms.Current.SaveToFile(farm);
        return farm;
    }

    /// <summary>The date stands still while the farm is loaded: nothing happens there meanwhile.</summary>
    sealed class Wall : TimeProvider
    {
        public int Seconds { get; set; }

        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

        public override DateTimeOffset GetUtcNow() => DateTimeOffset.UnixEpoch.AddYears(50).AddSeconds(Seconds);
    }
}
