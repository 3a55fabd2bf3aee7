using System.Diagnostics;

namespace SlimeFarm.Playtest;

/// <summary>
/// Knows for every gem where it came from and where it went: whatever is paid must bring something, and nothing comes from nowhere.
/// </summary>
public sealed class GemBooks : IDisposable
{
    /// <summary>The part of a dish's price that a guest has in its own pockets.</summary>
    const float GuestShare = 0.5f;

    /// <summary>How often the bonus of a harvest is given at most.</summary>
    const int HighestMultiple = 4;

    /// <summary>Frames after which everything that was dropped lies there.</summary>
    const int Fall = 10;

    readonly List<IDisposable> _ears = [];
    readonly List<(string Reason, long Gems)> _entries = [];
    readonly List<Bill> _bills = [];
    readonly HashSet<Possession> _bought = [];
    HashSet<Possession> _owned, _ownedBefore;
    long _all = CountAll();

    /// <summary>What nobody says exactly: so many gems more there may be.</summary>
    long _luck;

    int _purse = Purse.GetItemCount(EItemType.Gem), _lastIncome, _lastSpill;
    int _houseLevel = HouseLevel;
    EItemType _lastDish;

    public GemBooks(Headcount slimes)
    {
        _owned = _ownedBefore = Possessions.Count();
        foreach (var slime in Farm.Data.Actors.Slimes)
            Meet(slime);
        _entries.Clear(); // what they carry is counted already
        (slimes.Met, slimes.Parted) = (Meet, Part);
        Purse.OnItemCountUpdated += HearPurse;
        Farms.Find("Restaurant").Inventory.OnItemCountUpdated += (dish, _) => _lastDish = dish;
        Farm.Data.Player.Context.Statistics.OnStatisticChanged += (count, _) => HearCount(count);
        _ears.Add(FrameLoop.EndOfFrame.Subscribe(_ => Look()));
        _ears.Add(WorldMessageBroker.Receive<StageDropItem>().Subscribe(message =>
        {
            if (message.Owner is StagePropETC_Dust)
                Enter("dust", message.Items.GetValueOrDefault(EItemType.Gem));
        }));
        _ears.Add(UIMessageBroker.Receive<SlimeRepeatBuyResult>().Subscribe(one =>
        {
            if (one is { IsSuccess: false, SlimeData: { } kind })
                TrySettle(kind.GetPriceSellByGem());
        }));
        _ears.Add(new GiftTaken(gift => Enter("the gift of the day", Farm.Data.MasterData.DailyGiftGroup
            .First(group => group.guid == gift.GiftGroupGuid).ItemRewards.GetValueOrDefault(EItemType.Gem))));
    }

    static GameStage Farm => Farms.Current;

    static GameItemInventory Purse => Farm.Data.Player.Context.Inventory;

    static int HouseLevel => Farm.Data.Props.GetBuildingHighestLevel(EBuildingType.FarmHouse);

    /// <summary>The farm is at rest: says what the books cannot explain, and opens them anew.</summary>
    public string? Close(Player player)
    {
        AwaitPiles(player);
        Look();
        _owned = Possessions.Count();
        Possession[] gains = [.. _owned.Except(_ownedBefore).Except(_bought)];
        SettleFor(gains); // what came and went again meanwhile has been seen, but perhaps not in time
        var surplus = TakeBackRefunds(GetSurplus());
        var gift = gains.FirstOrDefault(gain => gain is { IsOnlySold: true, Price: > 0 } && !_bought.Contains(gain));
        var fault = _bills is [var open, ..] ? $"{open.Price} gems were paid for nothing, in {open.Rule}"
            : surplus < 0 ? $"{-surplus} gems are gone: {DescribeEntries()}"
            : surplus > _luck ? $"{surplus} gems have come from nowhere: {DescribeEntries()}"
            : gift.What != null ? $"{gift.What} has cost nothing, and not {gift.Price} gems"
            : null;
        (_ownedBefore, _all, _luck) = (_owned, CountAll(), 0);
        _bills.Clear();
        _bought.Clear();
        _entries.Clear();
        return fault;
    }

    /// <summary>Something with this id was paid for since the books were last closed.</summary>
    public bool IsBought(int id) => _bought.Any(gain => gain.Id == id);

    /// <summary>Only these books know why the player is suddenly rich or poor.</summary>
    public void SetPurse(int gems)
    {
        var before = _purse;
        Purse.SetItemCount(EItemType.Gem, gems);
        Enter("given", Math.Max(0, gems - before)); // less is entered as paid
    }

    public void Dispose() => _ears.ForEach(static ear => ear.Dispose());

    static long CountAll() => Purse.GetItemCount(EItemType.Gem)
        + Farm.Data.Actors.GetAll().Sum(static actor => (long)actor.Inventory.GetItemCount(EItemType.Gem))
        + Farm.Data.Props.GetPropsOfType<StagePropETC_Gem>().Sum(static pile => (long)pile.GemCount)
        + Farm.Logic.OnTheWay.Items.GetValueOrDefault(EItemType.Gem);

    long GetSurplus() => CountAll() - _all - _entries.Sum(static entry => entry.Gems);

    /// <summary>Between pocket and ground a pile is nowhere for a frame.</summary>
    void AwaitPiles(Player player)
    {
        var last = long.MinValue;
        for (var frames = 0; last != GetSurplus() && frames < Fall; frames++)
        {
            last = GetSurplus();
            player.Step();
        }
    }

    /// <summary>What came to nothing was given back.</summary>
    long TakeBackRefunds(long surplus)
    {
        foreach (var bill in _bills.ToArray())
        {
            if (surplus < bill.Price)
                continue;
            surplus -= bill.Price;
            _bills.Remove(bill);
        }
        return surplus;
    }

    /// <summary>While something is paid and has not come yet, each frame may bring it.</summary>
    void Look()
    {
        (_lastIncome, _lastSpill) = (0, 0);
        if (_bills.Count == 0)
            return;
        var owned = Possessions.Count();
        SettleFor(owned.Except(_owned));
        _owned = owned;
    }

    void SettleFor(IEnumerable<Possession> gains)
    {
        foreach (var gain in gains)
        {
            if (TrySettle(gain.Price))
                _bought.Add(gain);
        }
    }

    bool TrySettle(int price)
    {
        var bill = _bills.FindIndex(bill => bill.Price == price);
        if (bill >= 0)
            _bills.RemoveAt(bill);
        return bill >= 0;
    }

    void Enter(string reason, long gems)
    {
        if (gems != 0)
            _entries.Add((reason, gems));
    }

    string DescribeEntries() => string.Join(", ", _entries.GroupBy(static entry => entry.Reason)
        .Select(static same => $"{same.Key} {same.Sum(static entry => entry.Gems)}"));

    void HearPurse(EItemType type, int count)
    {
        if (type != EItemType.Gem)
            return;
        (_lastIncome, _purse) = (count - _purse, count);
        Enter("paid", Math.Min(0, _lastIncome)); // income was lying about before, or is entered by its reason
    }

    /// <summary>Each of these is counted right after its gems or its dish have changed hands.</summary>
    void HearCount(EStatisticsType count)
    {
        switch (count)
        {
            case EStatisticsType.ItemsSpendGem:
                ExpectGoods(-_lastIncome);
                break;
            case EStatisticsType.ItemsSoldFood:
                Enter("sold goods", _lastIncome);
                break;
            case EStatisticsType.ItemsCookingSold:
                SellDish(Farm.Data.MasterData.FoodData.GetFood(_lastDish)!.GetPricePurhcaseByGem());
                break;
            case EStatisticsType.ItemsGetCrop:
                ExpectBonus();
                break;
            case EStatisticsType.FarmHouseUpgraded when HouseLevel > _houseLevel:
                _houseLevel = HouseLevel;
                _luck += Farm.Logic.GetThanksForLargerHouse().Sum(static one => one.Gems); // who goes meanwhile gives nothing
                break;
        }
    }

    /// <summary>Only what comes from now on can be meant, unless the bill comes at the end.</summary>
    void ExpectGoods(int price)
    {
        Look();
        var owned = Possessions.Count();
        _bills.Add(new Bill(price, FindRule()));
        SettleFor(owned.Except(_owned).Where(static gain => gain.IsPaidAfterwards));
        _owned = owned;
    }

    /// <summary>Who has asked for the gems: the rules on the way there, the innermost first.</summary>
    static string FindRule()
    {
        var rules = new StackTrace().GetFrames().Select(static frame => frame.GetMethod())
            .Where(static method => (method?.DeclaringType?.DeclaringType ?? method?.DeclaringType) == typeof(GameStageLogic))
            .Select(static method => method!.DeclaringType!.Name.Split('<', '>') is [_, var name, ..] ? name : method.Name);
        return string.Join(" of ", rules.Distinct());
    }

    /// <summary>A guest that is treated pays nothing itself.</summary>
    void SellDish(int price)
    {
        var own = (int)(GuestShare * price);
        Enter("dishes", price - (_lastSpill == own ? own : 0));
        _lastSpill = 0; // the next guest of this frame may be treated
    }

    /// <summary>Some fields give gems with their crop, nobody says how many.</summary>
    void ExpectBonus() => _luck += HighestMultiple * (long)Farm.Data.Contents.Context.FarmFieldController.DataInstanceDic.Values
        .Max(static field => field.IsDone && field.CurrentBuffData?.TrygetContentModifier("BonusGemMax", out var most) == true ? most : 0);

    void Meet(StageActor_Slime slime)
    {
        Enter("brought along", slime.Inventory.GetItemCount(EItemType.Gem));
        slime.Inventory.RegisterItemCountUpdated(EItemType.Gem, (_, change) =>
        {
            Enter("made", Math.Max(0, change));
            _lastSpill = change < 0 ? -change : _lastSpill;
        });
    }

    /// <summary>Whoever is sold brings its price, and who leaves takes its gems along.</summary>
    void Part(StageActor_Slime slime, EParting how)
    {
        if (how == EParting.Left)
            Enter("left", -slime.Inventory.GetItemCount(EItemType.Gem));
        else if (how != EParting.Merged)
            Enter("sold slimes", slime.GetPriceSellByGem());
    }

    /// <summary>Gems that were taken, by the rule that took them.</summary>
    readonly record struct Bill(int Price, string Rule);
}
