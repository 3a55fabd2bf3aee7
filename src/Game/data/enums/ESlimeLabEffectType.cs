namespace SlimeFarm;

/// <summary>What the laboratory improves. Saves hold the numbers: append, never renumber.</summary>
public enum ESlimeLabEffectType
{
    None,
    Economy_GemGeneration,
    Economy_GemCapacityUp,
    Economy_SlimeSellPrice,
    Restaurant_MultiCooking,
    Restaurant_CookingSpeedUp,
    Restaurant_LuckyDubbleProduce,
    UnlockFunction_CropsStandCallOtherTrader,
    GreenHouse_CropGrowthSpeedUp,
    GreenHouse_LuckyDubbleProduce,
    GreenHouse_CropStorageCapacityUp,
    FarmField_BulkManagement_Ploting,
    FarmField_BulkManagement_Watering,
    FarmField_BulkManagement_Havesting,
}
