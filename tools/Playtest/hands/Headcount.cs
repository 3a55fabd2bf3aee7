using static SlimeFarm.Data_BuildingSlimeMerge;

namespace SlimeFarm.Playtest;

/// <summary>How a slime has gone.</summary>
public enum EParting { Sold, Left, Merged, LaidOnTwin, Evolved }

/// <summary>Knows of every slime how it came and how it went. Nobody appears, vanishes or is there twice.</summary>
public sealed class Headcount : IDisposable
{
    readonly Dictionary<int, StageActor_Slime> _present = [];
    readonly List<StageActor_Slime> _newcomers = [];
    readonly List<(StageActor_Slime Slime, EParting How)> _gone = [];
    readonly GiftTaken _gifts;
    readonly IDisposable _drags;
    Arrivals _before = Arrivals.Count();
    int _gifted;
    double _lastMet;
    string? _theft;

    public Headcount()
    {
        Farm.Data.Actors.OnActorListChanged += MeetSlimes;
        MeetSlimes();
        _newcomers.Clear(); // they were here before us
        _gifts = new GiftTaken(gift => _gifted += gift.SpecificSlimeGuid.Length > 0 ? 1 : 0);
        _drags = WorldMessageBroker.Receive<SlimeDrag>().Subscribe(message =>
        {
            if (message is { IsDragging: true, Slime: { } slime } && FindHolder(slime) is { } holder)
                _theft ??= $"{Describe(slime)} was lifted out of {holder}";
        });
    }

    public Action<StageActor_Slime>? Met { get; set; }

    public Action<StageActor_Slime, EParting>? Parted { get; set; }

    /// <summary>The farm counts a newcomer only when it has been welcomed.</summary>
    public bool IsAnyoneArriving => Clocks.Scaled.Now < _lastMet + 1;

    static GameStage Farm => Farms.Current;

    static IEnumerable<StageActor_Slime> Slimes => Farm.Data.Actors.Slimes;

    /// <summary>The farm is at rest: says who came or went without a rule, and who is there twice.</summary>
    /// <param name="isBought">The slime with this id was paid for.</param>
    public string? Close(Func<int, bool> isBought)
    {
        var now = Arrivals.Count();
        _newcomers.RemoveAll(slime => isBought(slime.InstanceID));
        var fault = _theft ?? FindDoubles() ?? ExplainArrivals(now) ?? ExplainPartings(now);
        (_before, _gifted) = (now, 0);
        _newcomers.Clear();
        _gone.Clear();
        _theft = null;
        return fault;
    }

    public void Dispose()
    {
        _gifts.Dispose();
        _drags.Dispose();
        if (Farms.IsPlaying())
            Farm.Data.Actors.OnActorListChanged -= MeetSlimes;
    }

    string? ExplainArrivals(Arrivals now)
    {
        var expected = now.Captured - _before.Captured + now.Fused - _before.Fused + now.Adopted - _before.Adopted + _gifted;
        return _newcomers.Count == expected
            ? null
            : $"{expected} slimes should have come, but {_newcomers.Count} have: {string.Join(", ", _newcomers.Select(Describe))}";
    }

    string? ExplainPartings(Arrivals now)
    {
        var sold = _gone.Where(static gone => gone.How == EParting.Sold).Select(static gone => gone.Slime).ToArray();
        return sold.Length == now.Sold - _before.Sold
            ? null
            : $"{now.Sold - _before.Sold} slimes were sold, but {sold.Length} are gone: {string.Join(", ", sold.Select(Describe))}";
    }

    static string? FindDoubles()
    {
        var known = Farm.Data.Actors.GetAll().Concat<StageObjectBase>(Farm.Data.Props.GetAll()).ToHashSet();
        if (known.GroupBy(static thing => thing.InstanceID).FirstOrDefault(static same => same.Count() > 1) is { } doubled)
            return $"the id {doubled.Key} belongs to {string.Join(" and ", doubled.Select(Describe))}";
        var stray = Farm.View.GOObjectContainer.GetAllInChildren<StageObjectBase>(includeInactive: true)
            .Find(thing => thing is { IsInstanceReady: true, IsValid: true } && !known.Contains(thing));
        return stray == null ? null : $"{Describe(stray)} stands on the farm, but is in none of its lists";
    }

    static string Describe(StageObjectBase thing) => $"{thing.Data.title} #{thing.InstanceID}";

    /// <summary>Another form of a slime has its id, and is no newcomer.</summary>
    void MeetSlimes()
    {
        foreach (var slime in Slimes)
        {
            var known = _present.GetValueOrDefault(slime.InstanceID);
            if (known == slime)
                continue;
            if (known == null)
                _newcomers.Add(slime);
            (_present[slime.InstanceID], _lastMet) = (slime, Clocks.Scaled.Now);
            Met?.Invoke(slime);
            slime.RootObj.OnEventDespawn += () => Part(slime);
        }
    }

    void Part(StageActor_Slime slime)
    {
        var how = slime.Context.IsLeaved ? EParting.Left
            : IsMerged(slime) ? EParting.Merged
            : slime.IsCounted ? EParting.LaidOnTwin
            : _present[slime.InstanceID] != slime ? EParting.Evolved
            : EParting.Sold;
        _gone.Add((slime, how));
        if (how != EParting.Evolved)
            _present.Remove(slime.InstanceID);
        Parted?.Invoke(slime, how);
    }

    /// <summary>Whoever must not be disturbed, by anybody.</summary>
    static string? FindHolder(StageActor_Slime slime) =>
        FindMachine(slime) is { State: ESlimeMergeState.Ready or ESlimeMergeState.InMergeProgress } ? "its merge"
        : Farm.Logic.OnTheWay.Evolving.Contains(slime.InstanceID) ? "its evolution"
        : slime.Context.IsInBungalow ? "its bed"
        : null;

    /// <summary>Until the end it may still be sold.</summary>
    static bool IsMerged(StageActor_Slime slime) =>
        FindMachine(slime) is { State: ESlimeMergeState.InMergeProgress, RemainTimeToMerge: <= 0 };

    static Data_BuildingSlimeMerge? FindMachine(StageActor_Slime slime) =>
        Farm.Data.Contents.Context.SlimeMergeController.DataInstanceDic.Values
            .FirstOrDefault(machine => machine.LeftSlimeId == slime.InstanceID || machine.RightSlimeId == slime.InstanceID);

    /// <summary>What the farm itself counts.</summary>
    readonly record struct Arrivals(long Captured, long Fused, long Adopted, long Sold)
    {
        public static Arrivals Count()
        {
            var counts = Farm.Data.Player.Context.Statistics;
            return new(
                counts.Get(EStatisticsType.SlimesCaptured), counts.Get(EStatisticsType.SlimesFusion),
                Farm.Logic.SlimeAdoption.AdoptionBasicState.AdoptionCount, counts.Get(EStatisticsType.SlimesSell));
        }
    }
}
