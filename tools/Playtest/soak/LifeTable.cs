using System.Globalization;

namespace SlimeFarm.Playtest;

/// <summary>How the slimes of a farm spend their time, by day and by night, and what comes of it.</summary>
public sealed class LifeTable
{
    /// <summary>Who would be beyond the fence in a yard that is so much larger stands at it: the outermost twentieth.</summary>
    const float Inner = 1 / 0.95f;

    /// <summary>The fatigue from which slimes dance slowly and carry lazily.</summary>
    const float Weary = 70;

    readonly Dictionary<string, (int Day, int Night)> _seconds = [];
    (int Day, int Night) _all;

    static GameStage Farm => Farms.Current;

    /// <summary>Notes down what everybody is doing in this game second.</summary>
    public void Note()
    {
        var isNight = Farm.Data.Player.Context.InGameTime.GetPhase() == EDayPhase.Night;
        var one = isNight ? (Day: 0, Night: 1) : (Day: 1, Night: 0);
        foreach (var slime in Farm.Data.Actors.GetAll().OfType<StageActor_Slime>())
        {
            Count(DescribeDeed(slime), one);
            if (!slime.NavAgent.IsMoving && slime.FSMBehavior.Is(EBehaviorType.Idle))
                Count("(stands still)", one);
            if (slime.Status.Stats.Get(EStatusType.Fatigue)!.Current > Weary)
                Count("(weary)", one);
            if (!Farm.Logic.IsInGround(slime.GetLocalPosition() * Inner))
                Count("(at the fence)", one);
            _all = (_all.Day + one.Day, _all.Night + one.Night);
        }
    }

    public void Print()
    {
        var lives = Farm.Data.Actors.GetAll().OfType<StageActor_Slime>().Select(static slime => slime.Context.Statistics).ToArray();
        var evolutions = Farm.Data.Player.Context.Statistics.Get(EStatisticsType.SlimesEvolved);
        Console.WriteLine(
            $"meals {Sum(EBehaviorType.Eat)}, sleeps {Sum(EBehaviorType.Sleep)}, "
            + $"gems {lives.Sum(static life => life.TotalProduceGemCount)}, evolutions {evolutions}, slimes {lives.Length}");
        Console.WriteLine($"{"",-28}{"by day",8}{"by night",10}");
        foreach (var (deed, (day, night)) in _seconds.OrderByDescending(static entry => entry.Value.Day + entry.Value.Night))
            Console.WriteLine($"{deed,-28}{Share(day, _all.Day),8}{Share(night, _all.Night),10}");

        int Sum(EBehaviorType behavior) => lives.Sum(life => life.BehaviorCount.GetValueOrDefault(behavior));
    }

    static string Share(int part, int whole) => (part / (double)Math.Max(1, whole)).ToString("0.0%", CultureInfo.InvariantCulture);

    void Count(string deed, (int Day, int Night) one)
    {
        var (day, night) = _seconds.GetValueOrDefault(deed);
        _seconds[deed] = (day + one.Day, night + one.Night);
    }

    static string DescribeDeed(StageActor_Slime slime)
    {
        if (slime.CommandRunner is { Enabled: true, CurrentCommand: { } command })
            return command.GetType().Name.Replace("Command", "");
        return slime.CommandRunner.Enabled ? "nothing" : $"held: {slime.FSMBehavior.GetCurrentBehaviorType()}";
    }
}
