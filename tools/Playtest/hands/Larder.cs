using static SlimeFarm.EStatisticsType;

namespace SlimeFarm.Playtest;

/// <summary>
/// Counts every piece of food, on the ground, in stores, pockets and pots, after every frame. It may be eaten bit by bit or spoil.
/// Otherwise pieces only come and go in a frame in which a rule has made, sold or used some.
/// </summary>
public sealed class Larder : IDisposable
{
    /// <summary>The farm counts these while it gives or takes food.</summary>
    static readonly EStatisticsType[] Reasons =
        [ItemsGetCrop, ItemsCookingComplete, ItemsCookingBonus, ItemsSoldFood, ItemsSpendGem];

    readonly List<IDisposable> _ears = [];
    readonly List<StagePropFood> _foods = [];
    Dictionary<EItemType, int> _pieces = [], _piecesBefore = [];
    int _works;
    bool _isExplained = true;

    public Larder()
    {
        Farm.Data.Player.Context.Statistics.OnStatisticChanged += (count, _) => _isExplained |= Reasons.Contains(count);
        _ears.Add(UIMessageBroker.Receive<BM_UIComponentDailyGiftItem>().Subscribe(_ => Explain()));
        _ears.Add(UIMessageBroker.Receive<UIMsgButtonMethod>().Subscribe(one => _isExplained |= one.Method is BM_GardenClaimReward));
    }

    static GameStage Farm => Farms.Current;

    static GameStageDataContent Contents => Farm.Data.Contents.Context;

    /// <summary>Whatever has changed since the last frame has a reason.</summary>
    public void Explain() => _isExplained = true;

    /// <summary>After every frame: says what has come or gone without a reason.</summary>
    public string? Look()
    {
        (_pieces, _piecesBefore) = (_piecesBefore, _pieces);
        foreach (var gone in _foods.Where(static food => food is { IsValid: false, IsCounted: false } && (food.IsBitten || IsSpoilt(food))))
            _piecesBefore[gone.FoodData.ItemType]--;
        Count();
        var works = CountWorks();
        var fault = _isExplained || works != _works ? null : FindDifference();
        (_works, _isExplained) = (works, false);
        return fault;
    }

    public void Dispose() => _ears.ForEach(static ear => ear.Dispose());

    static bool IsSpoilt(StagePropFood food)
    {
        var saved = new StagePropRestoreData();
        food.GetDataForRestore(saved);
        return saved.Payload is StagePropFood.PropInstanceProperties own && own.LifeTime > food.FoodData.MaxLifeTime;
    }

    string? FindDifference()
    {
        foreach (var type in _pieces.Keys.Union(_piecesBefore.Keys))
        {
            var change = _pieces.GetValueOrDefault(type) - _piecesBefore.GetValueOrDefault(type);
            if (change != 0 && Farm.Data.MasterData.FoodData.GetFood(type) != null)
                return $"{Math.Abs(change)} {type} {(change > 0 ? "came from nowhere" : "vanished")}";
        }
        return null;
    }

    void Count()
    {
        _pieces.Clear();
        _foods.Clear();
        Add(Farm.Data.Player.Context.Inventory.Items);
        Add(Farm.Logic.OnTheWay.Items);
        foreach (var actor in Farm.Data.Actors.GetAll())
            Add(actor.Inventory.Items);
        foreach (var prop in Farm.Data.Props.GetAll())
        {
            if (prop is StagePropBuilding building)
                Add(building.Inventory.Items);
            if (prop is StagePropFood { IsValid: true } food)
                _foods.Add(food);
        }
        foreach (var food in _foods)
            _pieces.Increment(food.FoodData.ItemType, 1);
        foreach (var thing in Farm.View.GOObjectContainer.Children)
        {
            if (thing.Get<StageObjectRoot>() is { ObjectBase: null, IsCreationFailed: false, StageObjectData: FoodData coming })
                _pieces.Increment(coming.ItemType, 1);
        }
    }

    void Add(IReadOnlyDictionary<EItemType, int> items)
    {
        foreach (var (type, count) in items)
            _pieces[type] = _pieces.GetValueOrDefault(type) + count;
    }

    /// <summary>Changes whenever a pot, a trap or a greenhouse has taken or made something.</summary>
    static int CountWorks()
    {
        var works = default(HashCode);
        foreach (var order in Contents.RestaurantController.DataInstanceDic.Values.SelectMany(static kitchen => kitchen.CookingSlotsList))
            works.Add((order.CompleteItemCount, order.UsedMaterials.Values.Sum()));
        foreach (var trap in Contents.SlimeTrapController.DataInstanceDic.Values)
            works.Add(trap.FoodID);
        foreach (var (id, house) in Contents.GreenHouseController.DataInstanceDic)
            works.Add((house.Growth, Farm.Data.Contents.GetInventory(id).GetTotalCount()));
        return works.ToHashCode();
    }
}
