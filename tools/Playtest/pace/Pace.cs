using System.Globalization;
using static SlimeFarm.Playtest.Estate;

namespace SlimeFarm.Playtest;

/// <summary>
/// Lets a simple player begin a farm, with the lessons or without, and tells when he has reached what a beginner should by then. A play
/// of four hours is also held against the marks of the <see cref="LongRun"/>.
/// </summary>
public sealed class Pace
{
    const int LongestPause = 90;

    /// <summary>Letters a second, and after how many seconds the lessons should long be over.</summary>
    const float ReadingSpeed = 18, Patience = 300;

    /// <summary>Minutes between two rows of the table.</summary>
    const int Interval = 5;

    static readonly Mark[] Marks =
    [
        new("2 slimes", 3, static () => CountSlimes(1) >= 2),
        new("5 harvests", 6, static () => Count(EStatisticsType.CropsHarvested) >= 5),
        new("5 kinds of crops", 10, static () => CountCrops() >= 5),
        new("2 bought buildings", 20, static () => Count(EStatisticsType.BuildingsBuy) - Fields.GetFieldCount() >= 2),
        new("2 two-star slimes", 20, static () => CountSlimes(2) >= 2),
        new("a larger farm house or 5000 gems", 25, static () => Farm.GetLevel() > 1 || Count(EStatisticsType.ItemsGetGem) >= 5000),
    ];

    readonly Player _player;
    readonly double?[] _reached = new double?[Marks.Length];
    readonly double _start;
    double _lastDeed;
    double _longestPause, _longestWithoutWork;

    Pace(Player player)
    {
        _player = player;
        _start = Clocks.Real.Now;
    }

    static Data_BuildingFarmFieldController Fields => Records.FarmFieldController;

    double Now => Clocks.Real.Now - _start;

    public static int Run(Arguments arguments)
    {
        using var player = new Player(arguments.Size, seed: arguments.Number("seed", 1));
        var hasLessons = arguments.Option("lessons") == "yes";
        if (hasLessons)
            Farms.BeginStory(player);
        else
            Farms.Begin(player);
        var pace = new Pace(player);
        if (hasLessons)
            pace.Learn();
        return pace.Play(60 * arguments.Number("minutes", 25)) ? 0 : 1;
    }

    void Learn()
    {
        var pupil = new Pupil(_player, ReadingSpeed, pictures: "");
        while (!pupil.IsTaught && Now < Patience)
            pupil.Act();
        _lastDeed = Now;
    }

    bool Play(int seconds)
    {
        var (ledger, diary) = (new Ledger(), new Diary());
        var farmer = new Farmer(_player);
        Console.WriteLine("minute    gems  earned a minute produce  house  ground  fields  limit  slimes by stars");
        for (var next = Interval * 60; Now < seconds;)
        {
            if (farmer.Act())
                _lastDeed = Now;
            else
                _player.Wait(1);
            ledger.Look();
            diary.Look(ledger.Now);
            _longestPause = Math.Max(_longestPause, Now - _lastDeed);
            _longestWithoutWork = Math.Max(_longestWithoutWork, Clocks.Real.Now - farmer.LastWork);
            for (var i = 0; i < Marks.Length; i++)
                _reached[i] ??= Marks[i].IsReached() ? Now : null;
            if (Now < next)
                continue;
            PrintRow(next / 60, ledger);
            next += Interval * 60;
        }
        var holds = PrintMarks(seconds / 60);
        if (seconds >= 60 * LongRun.Minutes)
            holds &= PrintVerdicts(ledger, diary);
        return holds && _player.Errors.Count == 0;
    }

    static bool PrintVerdicts(Ledger ledger, Diary diary)
    {
        var news = diary.News.OrderBy(static seen => seen.Value).Select(static seen => $"{seen.Value / 60:F0} {seen.Key.name}");
        Console.WriteLine("new in minute " + string.Join(", ", news));
        var verdicts = new LongRun(ledger, diary).Judge().ToList();
        foreach (var verdict in verdicts)
            Console.WriteLine($"{(verdict.Holds ? "" : "MISSED ")}{verdict.Mark}: {verdict.Found}");
        return verdicts.TrueForAll(static verdict => verdict.Holds);
    }

    static void PrintRow(int minute, Ledger ledger)
    {
        var stars = string.Join(' ', Enumerable.Range(1, 5).Select(static star => CountSlimes(star) - CountSlimes(star + 1)));
        var rate = ledger.Rate(Ledger.ESource.Any, ledger.Now, Interval * 60);
        Console.WriteLine($"{minute,6}{Gems,8}{Count(EStatisticsType.ItemsGetGem),8}{rate,9:F0}{ledger.Produce,8:F0}"
            + $"{Farm.GetLevel(),7}{Records.StageGroundSize,8}{Fields.GetFieldCount(),8}"
            + $"{Farm.Logic.GetAvailableActiveSlimeCount(),7}  {stars}");
    }

    bool PrintMarks(int minutes)
    {
        var isMissed = _longestPause > LongestPause;
        for (var i = 0; i < Marks.Length; i++)
        {
            var mark = Marks[i];
            var isLate = !(_reached[i] <= 60 * mark.Minute) && mark.Minute <= minutes;
            var when = _reached[i] is { } time ? Tell(time) : "never";
            Console.WriteLine($"{(isLate ? "MISSED " : "")}{mark.Name} by minute {mark.Minute}: {when}");
            isMissed |= isLate;
        }
        Console.WriteLine($"{(_longestPause > LongestPause ? "MISSED " : "")}longest time without anything to do: {Tell(_longestPause)}; "
            + $"with only gems to collect: {Tell(_longestWithoutWork)}");
        return !isMissed;
    }

    static string Tell(double seconds) => TimeSpan.FromSeconds(seconds).ToString(@"m\:ss", CultureInfo.InvariantCulture);

    static int CountSlimes(int leastStars) => Slimes.Count(slime => slime.SlimeData.StarGrade >= leastStars);

    static int CountCrops() => Fields.DataInstanceDic.Values.SelectMany(static field => field.HistoryPlotType).Distinct().Count();

    /// <summary>Something that a beginner should have reached by a minute.</summary>
    sealed record Mark(string Name, int Minute, Func<bool> IsReached);
}
