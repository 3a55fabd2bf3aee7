using static SlimeFarm.Playtest.Estate;

namespace SlimeFarm.Playtest;

/// <summary>Keeps the farm's books: when which gems came, and from where.</summary>
public sealed class Ledger
{
    const int Hour = 3600;

    readonly List<(double Time, ESource Source, double Gems)> _entries = [];
    readonly double[] _totals = new double[Enum.GetValues<ESource>().Length];
    readonly Dictionary<StageActor_Slime, (int Price, double Plain)> _slimes = [];
    readonly HashSet<StageObjectBase> _counted = [];
    readonly double _start = Clocks.Real.Now;
    Data_BuildingCropsStand? _market;
    bool _isMerchantCalled;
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

        /// <summary>Less the fees of the bell.</summary>
        Stand,

        /// <summary>The part of that from merchants who were called.</summary>
        Bell,

        /// <summary>Only the half of a dish's price that was not in the guest's pockets already.</summary>
        Restaurant,

        /// <summary>The same half of what was cooked on this stove.</summary>
        SecondStove,
        ThirdStove,

        /// <summary>And of what was cooked while no stove was free: only then is a quicker kitchen of use.</summary>
        FullKitchen,

        /// <summary>Seeds and water, counted as a loss.</summary>
        Fields,

        /// <summary>What grew under glass, at the merchants' price.</summary>
        GreenHouse,

        /// <summary>What slimes that evolved or merged were paid.</summary>
        SlimeSales,

        /// <summary>What the slimes on the farm make without levels and research.</summary>
        PlainProduction,

        /// <summary>What the slimes in bed make.</summary>
        Bungalow,

        /// <summary>The crops that the dog has carried, at the merchants' price.</summary>
        Dog,

        /// <summary>The gems that the robot has picked up.</summary>
        Robot,
    }

    /// <summary>Seconds since the books were opened.</summary>
    public double Now => Clocks.Real.Now - _start;

    /// <summary>All gems so far, less seeds and water.</summary>
    public double Income => _totals[(int)ESource.Any] + _totals[(int)ESource.Fields];

    /// <summary>The part of it that fields, stand and restaurant have brought.</summary>
    public double Produce => _totals[(int)ESource.Stand] + _totals[(int)ESource.Restaurant] + _totals[(int)ESource.Fields];

    /// <summary>The part of the harvest that has become gems; the rest lies in the windmill.</summary>
    public double SoldShare => Total(ESource.Stand) / (Total(ESource.Stand)
        + Records.RestaurantController.GetMaterialsInventory()!.Items.Sum(static food => (double)food.Value * WorthOf(food.Key)));

    public double Total(ESource source) => _totals[(int)source];

    /// <summary>Gems a minute in a span of seconds; one that the play has not reached the end of is moved back.</summary>
    public double Rate(ESource source, double from, double seconds)
    {
        var to = Math.Min(from + seconds, Now);
        from = Math.Max(0, Math.Min(from, to - Math.Min(seconds, 1800)));
        return 60 * _entries.Where(entry => entry.Source == source && entry.Time >= from && entry.Time < to).Sum(static entry => entry.Gems)
            / (to - from);
    }

    /// <summary>
    /// Minutes from a time until a source has brought so many gems. What is missing at the end comes as fast as in the last hour.
    /// </summary>
    public double GetPayback(ESource source, double from, double gems)
    {
        foreach (var entry in _entries.Where(entry => entry.Source == source && entry.Time >= from))
        {
            if ((gems -= entry.Gems) <= 0)
                return (entry.Time - from) / 60;
        }
        return (Now - from) / 60 + gems / Math.Max(0, Rate(source, Now - Hour, Hour));
    }

    /// <summary>Notes what nobody announces.</summary>
    public void Look()
    {
        var seconds = Now - _lastLook;
        _lastLook = Now;
        LookAtSlimes(seconds);
        LookIntoKitchen(seconds);
        LookAtHelpers();
        foreach (var (id, greenHouse) in Records.GreenHouseController.DataInstanceDic)
        {
            if (Content.CropData.TryGetData(greenHouse.Guid, out var crop) && !Records.GreenHouseController.IsFull(id))
                Enter(ESource.GreenHouse, seconds * crop.GrowRatePerSecondInGreenHouse * WorthOf(crop.GrowResult));
        }
        if (_market == null && (_market = Market) != null)
            _market.OnUpdateMarketStatus += HearMerchant;
    }

    void LookAtSlimes(double seconds)
    {
        foreach (var (gone, last) in _slimes.Where(static slime => !slime.Key.IsValid).ToArray())
        {
            _slimes.Remove(gone);
            if (!gone.Context.IsLeaved)
                Enter(ESource.SlimeSales, last.Price);
        }
        var machine = Standing(EBuildingType.SlimeMerge); // it pays nothing for those that it takes
        foreach (var slime in Slimes.Where(static slime => slime.IsValid))
            _slimes[slime] = (machine != null && slime.Perch == machine ? 0 : slime.GetPriceSellByGem(), GetPlainProduction(slime));
        Enter(ESource.PlainProduction, seconds * _slimes.Values.Sum(static slime => slime.Plain));
        Enter(ESource.Bungalow, seconds * _slimes.Where(static slime => slime.Key.Context.IsInBungalow).Sum(static one => one.Value.Plain));
    }

    void LookIntoKitchen(double seconds)
    {
        var stoves = Kitchen.CookingSlotsList.Where(static order => order.IsCooking())
            .Select(order => seconds / order.TotalCookingDuration * order.CookingCount * GetMargin(order.ItemType))
            .ToArray();
        Enter(ESource.SecondStove, stoves.ElementAtOrDefault(1));
        Enter(ESource.ThirdStove, stoves.ElementAtOrDefault(2));
        if (stoves.Length >= Kitchen.MaxCookingSlots)
            Enter(ESource.FullKitchen, stoves.Sum());
    }

    void LookAtHelpers()
    {
        foreach (var robot in Helpers.OfType<StageActor_RobotCleaner>().Where(_counted.Add))
        {
            var held = 0;
            robot.Inventory.OnItemCountUpdated += (_, _) =>
            {
                var gems = robot.Inventory.GetItemCount(EItemType.Gem);
                Enter(ESource.Robot, Math.Max(0, gems - held));
                held = gems;
            };
        }
        foreach (var food in Farm.Data.Props.GetPropsOfType<StagePropFood>())
        {
            if (food is { IsValid: true, ReservedBy: StageActor_NpcHappy dog } && food.Object.Parent == dog.Viewer.Renderer.Object
                && _counted.Add(food))
                Enter(ESource.Dog, WorthOf(food.FoodData.ItemType));
        }
    }

    static double GetMargin(EItemType dish) => Content.FoodData.GetFood(dish)!.GetPricePurhcaseByGem() / 2.0;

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
                EnterTrade(_lastEarning);
                break;
            case EStatisticsType.ItemsCookingSold:
                Enter(ESource.Restaurant, GetMargin(_lastDish));
                break;
            case EStatisticsType.CropsPlanted or EStatisticsType.CropsWatered:
                Enter(ESource.Fields, -_lastPayment);
                break;
        }
    }

    /// <summary>Who opens before the day is over was called, and has just been paid for it.</summary>
    void HearMerchant(Data_BuildingCropsStand.EUpdateType update)
    {
        if (update != Data_BuildingCropsStand.EUpdateType.Goods)
            return;
        _isMerchantCalled = _market!.MarketOpenDuration > 0;
        if (_isMerchantCalled)
            EnterTrade(-_lastPayment);
    }

    void EnterTrade(double gems)
    {
        Enter(ESource.Stand, gems);
        if (_isMerchantCalled)
            Enter(ESource.Bell, gems);
    }

    void Enter(ESource source, double gems)
    {
        if (gems == 0)
            return;
        _entries.Add((Now, source, gems));
        _totals[(int)source] += gems;
    }
}
