using System.Text.Json.Serialization;

namespace SlimeFarm;

/// <summary>The chore of one dog. At most one switch is on; with none the dog relaxes.</summary>
public sealed class Data_BuildingHappyHouse : Data_BuildingBase
{
    /// <summary>A change is told in two steps: first with everything off, then with the new chore.</summary>
    public event Action<Data_BuildingHappyHouse>? OnDataChanged;

    /// <summary>Whatever needs doing, as without a house.</summary>
    public bool IsAutoAnything { get; set; } = true;

    public bool IsAutoCollectCrops { get; set; }

    public bool IsAutoDistributeCrops { get; set; }

    public bool IsAutoDistributeRestaurantFood { get; set; }

    public bool IsAutoCollectMarketGoods { get; set; }

    public bool IsAutoCollectGreenhouseCrops { get; set; }

    /// <summary>Saves of version 1.0 name the chore instead of holding the switches.</summary>
    [Saved, JsonInclude, JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)]
    EBehaviorType? Chore
    {
        get => null;
        set
        {
            if (value == null)
                return;
            IsAutoAnything = value == EBehaviorType.Work;
            IsAutoCollectCrops = value == EBehaviorType.Happy_CollectFieldCrops;
            IsAutoDistributeCrops = value == EBehaviorType.Happy_ServeFoodCrops;
            IsAutoDistributeRestaurantFood = value == EBehaviorType.Happy_ServeFoodInRestaurant;
            IsAutoCollectMarketGoods = value == EBehaviorType.Happy_CollectMarketGoods;
            IsAutoCollectGreenhouseCrops = value == EBehaviorType.Happy_CollectGreenhouseCrops;
        }
    }

    public void SetIsAutoAnything(bool value) => Change(() => IsAutoAnything = value);

    public void SetIsAutoCollectCrops(bool value) => Change(() => IsAutoCollectCrops = value);

    public void SetIsAutoDistributeCrops(bool value) => Change(() => IsAutoDistributeCrops = value);

    public void SetIsAutoDistributeRestaurantFood(bool value) => Change(() => IsAutoDistributeRestaurantFood = value);

    public void SetIsAutoCollectMarketGoods(bool value) => Change(() => IsAutoCollectMarketGoods = value);

    public void SetIsAutoCollectGreenhouseCrops(bool value) => Change(() => IsAutoCollectGreenhouseCrops = value);

    public void Clear()
    {
        IsAutoAnything = IsAutoCollectCrops = IsAutoDistributeCrops = IsAutoDistributeRestaurantFood = false;
        IsAutoCollectMarketGoods = IsAutoCollectGreenhouseCrops = false;
        OnDataChanged?.Invoke(this);
    }

    void Change(Action set)
    {
        Clear();
        set();
        OnDataChanged?.Invoke(this);
    }
}

/// <summary>Keeps what the dogs are to do, by the id of their house.</summary>
public sealed class Data_BuildingHappyHouseController : Data_BuildingControllerBase<Data_BuildingHappyHouse>;
