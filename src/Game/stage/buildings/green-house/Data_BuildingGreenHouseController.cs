namespace SlimeFarm;

/// <summary>Lets the greenhouses grow piece by piece until they are full. Research makes them quicker, luckier and larger.</summary>
public sealed class Data_BuildingGreenHouseController : Data_BuildingControllerBase<Data_BuildingGreenHouse>
{
    /// <summary>How many pieces each greenhouse holds.</summary>
    public int MaxCount { get; set; } = 100;

    public void SetCropFoodData(int instanceID, CropData cropData) => GetOrAddInstanceData(instanceID)?.Plant(cropData);

    /// <summary>Of a crop under glass, where one piece grows after the other, by day and by night.</summary>
    public CropYield GetYield(CropData crop) =>
        new(Count: 1, 1 / (crop.GrowRatePerSecondInGreenHouse * (1 + GetLabSpeedupRatio())), IsFastestByDay: false);

    /// <summary>Added to the usual speed; 1 doubles it.</summary>
    public float GetLabSpeedupRatio() => Math.Clamp(GetResearch(ESlimeLabEffectType.GreenHouse_CropGrowthSpeedUp), 0, 1);

    /// <summary>Chance that a piece has a twin.</summary>
    public float GetLabDoubleProduceRatio() => Math.Clamp(GetResearch(ESlimeLabEffectType.GreenHouse_LuckyDubbleProduce), 0, 1);

    public override void OnTickSec_ForSlowUpdate(float deltaTime)
    {
        if (CurrentStage == null)
            return;
        if (_gameStageContext!.Data.Props.HasBuilding(EBuildingType.SlimeLaboratory))
            MaxCount = (int)GetResearch(ESlimeLabEffectType.GreenHouse_CropStorageCapacityUp);
        foreach (var (id, greenHouse) in DataInstanceDic)
        {
            if (greenHouse.Guid.Length > 0 && greenHouse.RemainGrowupTime > 0 && !IsAway(id) && !IsFull(id))
                Grow(id, greenHouse, (1 + GetLabSpeedupRatio()) * deltaTime);
        }
    }

    public bool IsFull(int instanceId) => _gameStageContext!.Data.Contents.GetInventory(instanceId).GetTotalCount() >= MaxCount;

    void Grow(int id, Data_BuildingGreenHouse greenHouse, float seconds)
    {
        greenHouse.RemainGrowupTime -= seconds;
        if (greenHouse.RemainGrowupTime <= 0)
        {
            greenHouse.RemainGrowupTime = greenHouse.RemainGrowupTimeMax;
            _gameStageContext!.Logic.TryGreenHouseItemAdd(id, greenHouse, Rng.Shared.Chance(GetLabDoubleProduceRatio()) ? 2 : 1);
            TellBuffed(greenHouse);
        }
        TellBuffUpdated(greenHouse);
    }

    float GetResearch(ESlimeLabEffectType type) => _gameStageContext!.Data.Props.GetSlimeLaboratoryEffectValue(type);
}
