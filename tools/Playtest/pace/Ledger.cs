using static SlimeFarm.Playtest.Estate;

namespace SlimeFarm.Playtest;

/// <summary>Keeps the farm's books: when which gems came, and from where.</summary>
public sealed class Ledger
{
    readonly List<(double Time, ESource Source, double Gems)> _entries = [];
    readonly double[] _totals = new double[Enum.GetValues<ESource>().Length];
    readonly Dictionary<StageActor_Slime, (int Price, double Plain)> _slimes = [];
    readonly double _start = Clocks.Real.Now;
    EItemType _lastDish;
    long _earned, _lastEarning;
    int _gems = Gems, _lastPayment;
    double _lastLook;

    public Ledger()
    {
        _earned = Count(EStatisticsType.ItemsGetGem);
        Farm.Data.Player.Context.Statistics.OnStatisticChanged += Hear;
        Farm.Data.Player.Context.Inventory.OnItemCountUpdated += (_, _) => (_lastPayment, _gems) = (_gems - Gems, Gems);
        Standing(EBuildingType.Restaurant)!.Inventory.OnItemCountUpdated += (dish, _) => _lastDish = dish;
    }

    public enum ESource
    {
        /// <summary>All that reached the player.</summary>
        Any,
        Stand,

        /// <summary>Only the half of a dish's price that was not in the guest's pockets already.</summary>
        Restaurant,

        /// <summary>Seeds and water, counted as a loss.</summary>
        Fields,

        /// <summary>What grew under glass, at the merchants' price.</summary>
        GreenHouse,

        /// <summary>What slimes that evolved or merged were paid.</summary>
        SlimeSales,

        /// <summary>What the slimes on the farm make without levels and research.</summary>
        PlainProduction,
    }

    /// <summary>Seconds since the books were opened.</summary>
    public double Now => Clocks.Real.Now - _start;

    /// <summary>All gems so far, less seeds and water.</summary>
    public double Income => _totals[(int)ESource.Any] + _totals[(int)ESource.Fields];

    /// <summary>The part of it that fields, stand and restaurant have brought.</summary>
    public double Produce => _totals[(int)ESource.Stand] + _totals[(int)ESource.Restaurant] + _totals[(int)ESource.Fields];

    public double Total(ESource source) => _totals[(int)source];

    /// <summary>Gems a minute in a span of seconds; one that the play has not reached the end of is moved back.</summary>
    public double Rate(ESource source, double from, double seconds)
    {
        var to = Math.Min(from + seconds, Now);
        from = Math.Max(0, Math.Min(from, to - Math.Min(seconds, 1800)));
        return 60 * _entries.Where(entry => entry.Source == source && entry.Time >= from && entry.Time < to).Sum(static entry => entry.Gems)
            / (to - from);
    }

    /// <summary>Notes what nobody announces.</summary>
    public void Look()
    {
        var seconds = Now - _lastLook;
        _lastLook = Now;
        foreach (var (gone, last) in _slimes.Where(static slime => !slime.Key.IsValid).ToArray())
        {
            _slimes.Remove(gone);
            if (!gone.Context.IsLeaved)
                Enter(ESource.SlimeSales, last.Price);
        }
        foreach (var slime in Slimes.Where(static slime => slime.IsValid))
            _slimes[slime] = (slime.GetPriceSellByGem(), GetPlainProduction(slime));
        Enter(ESource.PlainProduction, seconds * _slimes.Values.Sum(static slime => slime.Plain));
        foreach (var (id, greenHouse) in Records.GreenHouseController.DataInstanceDic)
        {
            if (Content.CropData.TryGetData(greenHouse.Guid, out var crop) && !Records.GreenHouseController.IsFull(id))
                Enter(ESource.GreenHouse, seconds * crop.GrowRatePerSecondInGreenHouse * WorthOf(crop.GrowResult));
        }
    }

    static double GetPlainProduction(StageActor_Slime slime)
    {
        var level = slime.Status.Stats.Get(EStatusType.Level)!;
        var bonus = 2 * level.Current / level.Max + slime.GetSlimeLaboratoryEffectValue(ESlimeLabEffectType.Economy_GemGeneration);
        return slime.IsGemMax() ? 0 : slime.GetProduceGemAmountPerSecond(1) / (1 + bonus);
    }

    /// <summary>Each of these is counted right after its gems or its dish have changed hands.</summary>
    void Hear(EStatisticsType type, long value)
    {
        switch (type)
        {
            case EStatisticsType.ItemsGetGem:
                (_lastEarning, _earned) = (value - _earned, value);
                Enter(ESource.Any, _lastEarning);
                break;
            case EStatisticsType.ItemsSoldFood:
                Enter(ESource.Stand, _lastEarning);
                break;
            case EStatisticsType.ItemsCookingSold:
                Enter(ESource.Restaurant, Content.FoodData.GetFood(_lastDish)!.GetPricePurhcaseByGem() / 2.0);
                break;
            case EStatisticsType.CropsPlanted or EStatisticsType.CropsWatered:
                Enter(ESource.Fields, -_lastPayment);
                break;
        }
    }

    void Enter(ESource source, double gems)
    {
        _entries.Add((Now, source, gems));
        _totals[(int)source] += gems;
    }
}
