namespace SlimeFarm;

/// <summary>Lets the kitchens cook, best in the evening and not at all by night, and keeps the recipes that the player knows.</summary>
public sealed class Data_BuildingRestaurantController : Data_BuildingControllerBase<Data_BuildingRestaurant>
{
    const int MostCookingSlots = 3;

    /// <summary>Everybody can bake bread.</summary>
    public GameItemInventory Recipe { get; set; } = new() { Items = { [EItemType.Food_Baguette] = 1 } };

    public bool HasRecipe(EItemType type) => Recipe.HasItem(type, 1);

    public void AddRecipe(EItemType type) => Recipe.AddItem(type, 1);

    /// <summary>Where the ingredients lie; none without a windmill.</summary>
    public GameItemInventory? GetMaterialsInventory() =>
        _gameStageContext!.Data.Props.TryGetFirst(EBuildingType.Windmill, out var windmill) ? windmill.Inventory : null;

    /// <summary>Research adds pots to the first one.</summary>
    public int GetMaxCookingSlot() => Math.Clamp(
        (int)_gameStageContext!.Data.Props.GetSlimeLaboratoryEffectValue(ESlimeLabEffectType.Restaurant_MultiCooking), 1, MostCookingSlots);

    public override void OnTickSec_ForSlowUpdate(float deltaTime)
    {
        if (CurrentStage == null || GetSpeedByPhase(_gameStageContext!.Logic.DayNightSystemInstance.GetPhase()) is not (> 0 and var speed))
            return;
        foreach (var (id, restaurant) in DataInstanceDic.ToArray())
        {
            if (IsAway(id))
                continue;
            restaurant.MaxCookingSlots = GetMaxCookingSlot();
            restaurant.OnTickSec_ForSlowUpdate(speed * deltaTime);
            foreach (var slot in restaurant.CookingSlotsList.Where(static slot => slot.IsWaitForMaterials()))
                slot.TakeMaterials(_gameStageContext.Data.Contents.GetInventory(slot.InstanceIDForMaterials));
        }
    }

    public override void AfterLoadToFile()
    {
        foreach (var restaurant in DataInstanceDic.Values)
            Watch(restaurant);
    }

    protected override void OnNewInstanceGenerated(int instanceId, Data_BuildingRestaurant newInstance) => Watch(newInstance);

    /// <summary>A building may have asked for its record before all records were told that they are loaded.</summary>
    void Watch(Data_BuildingRestaurant restaurant)
    {
        restaurant.OnItemCompleted -= OnItemCompleted;
        restaurant.OnItemCompleted += OnItemCompleted;
    }

    void OnItemCompleted(CookingSlot slot, int count) => _gameStageContext!.Logic.CookingComplete(slot, count);

    static float GetSpeedByPhase(EDayPhase phase) => phase switch
    {
        EDayPhase.Normal => 0.5f,
        EDayPhase.Evening => 1,
        EDayPhase.Dawn => 0.25f,
        _ => 0,
    };
}
