namespace SlimeFarm;

/// <summary>Lets the kitchens cook, best in the evening and not at all by night, and keeps the recipes that the player knows.</summary>
public sealed class Data_BuildingRestaurantController : Data_BuildingControllerBase<Data_BuildingRestaurant>
{
    /// <summary>Everybody can bake bread.</summary>
    public GameItemInventory Recipe { get; set; } = new() { Items = { [EItemType.Food_Baguette] = 1 } };

    public bool HasRecipe(EItemType type) => Recipe.HasItem(type, 1);

    public void AddRecipe(EItemType type) => Recipe.AddItem(type, 1);

    /// <summary>Where the ingredients lie; none without a windmill.</summary>
    public GameItemInventory? GetMaterialsInventory() =>
        _gameStageContext!.Data.Props.TryGetFirst(EBuildingType.Windmill, out var windmill) ? windmill.Inventory : null;

    /// <summary>Research adds pots to the first one.</summary>
    public int GetMaxCookingSlot() => Math.Clamp(
        (int)_gameStageContext!.Data.Props.GetSlimeLaboratoryEffectValue(ESlimeLabEffectType.Restaurant_MultiCooking), 1,
        Data_BuildingRestaurant.MostCookingSlots);

    /// <summary>How fast the kitchen works now; by night, how fast it will in the morning.</summary>
    public float GetPace() => GetSpeedByPhase(_gameStageContext!.Logic.DayNightSystemInstance.GetPhase()) is > 0 and var speed
        ? speed
        : GetSpeedByPhase(EDayPhase.Normal);

    public bool IsCooking() => DataInstanceDic.Values.Any(static restaurant => restaurant.IsCooking());

    /// <summary>What the waiting orders lack, by the id of their restaurant. One that lacks nothing is left out.</summary>
    public Dictionary<int, Dictionary<EItemType, int>> GetNeededMaterialsForAllRestaurants()
    {
        var needed = new Dictionary<int, Dictionary<EItemType, int>>();
        foreach (var (id, restaurant) in DataInstanceDic)
        {
            var lacking = (
                from slot in restaurant.CookingSlotsList
                where slot.IsWaitForMaterials()
                from need in slot.NeedMaterials
                let missing = need.Value - slot.UsedMaterials.GetValueOrDefault(need.Key)
                where missing > 0
                group missing by need.Key).ToDictionary(static item => item.Key, static item => item.Sum());
            if (lacking.Count > 0)
                needed[id] = lacking;
        }
        return needed;
    }

    public override void OnTickSec_ForSlowUpdate(float deltaTime)
    {
        if (CurrentStage == null || GetSpeedByPhase(_gameStageContext!.Logic.DayNightSystemInstance.GetPhase()) is not (> 0 and var speed))
            return;
        foreach (var (_, restaurant) in DataInstanceDic.Snapshot())
        {
            restaurant.SetMaxCookingSlot(GetMaxCookingSlot());
            restaurant.OnTickSec_ForSlowUpdate(speed * deltaTime);
        }
    }

    public override void AfterLoadToFile()
    {
        foreach (var restaurant in DataInstanceDic.Values)
            InitData(restaurant, GetMaxCookingSlot());
    }

    protected override void OnNewInstanceGenerated(int instanceId, Data_BuildingRestaurant newInstance) =>
        InitData(newInstance, GetMaxCookingSlot());

    /// <summary>A building may have asked for its record before all records were told that they are loaded.</summary>
    public void InitData(Data_BuildingRestaurant restaurant, int maxCookingSlot)
    {
        restaurant.SetMaxCookingSlot(maxCookingSlot);
        restaurant.SetItemCompletedHandler(OnItemCompleted);
        foreach (var slot in restaurant.CookingSlotsList)
        {
            slot.OnItemCompleted -= OnItemCompleted;
            slot.OnItemCompleted += OnItemCompleted;
        }
        restaurant.OnCookingWaitForMaterials -= TakeMaterials;
        restaurant.OnCookingWaitForMaterials += TakeMaterials;
    }

    void TakeMaterials(CookingSlot slot) => slot.TakeMaterials(_gameStageContext!.Data.Contents.GetInventory(slot.InstanceIDForMaterials));

    void OnItemCompleted(CookingSlot slot, int count) => _gameStageContext!.Logic.CookingComplete(slot, count);

    static float GetSpeedByPhase(EDayPhase phase) => phase switch
    {
        EDayPhase.Normal => 0.5f,
        EDayPhase.Evening => 1,
        EDayPhase.Dawn => 0.25f,
        _ => 0,
    };
}
