namespace SlimeFarm;

/// <summary>The kinds of buildings. Saves hold the numbers: append, never renumber.</summary>
public enum EBuildingType
{
    PreviewForInstall = -2,
    Preview = -1,
    None = 0,
    FarmHouse,
    Warehouse,
    HappyHouse,
    SlimeTrap,
    RobotCleaner,
    FarmField,
    Campfire,
    CropsStand,
    FloweryPath,
    Fountain,
    Garden,
    GreenHouse,
    LogBench,
    Luminarie,
    PinwheelGarden,
    Playground,
    Restaurant,
    Scarecrow,
    SlimeBungalow,
    SlimeLaboratory,
    SlimeMerge,
    Windmill,
    Decorations,
    Library,
    Fence = 1000,
}
