namespace SlimeFarm;

/// <summary>
/// The farm itself as it is saved: its ground, what its objects hold, and a controller for each kind of building and content. A controller
/// that an older save lacks begins empty.
/// </summary>
public sealed class GameStageDataContent
{
    /// <summary>How wide the farm is now.</summary>
    public int StageGroundSize { get; set; }

    public int StageGroundSizeMax { get; set; }

    /// <summary>The opening scene was shown or skipped.</summary>
    public bool IsCutsceneViewComplete { get; set; }

    /// <summary>The items of each object, by its id.</summary>
    [Essential]
    public Dictionary<int, GameItemInventory> StageObjectInventory { get; set; } = [];

    public Data_OnTheWay OnTheWay { get; set; } = new();

    public Data_BuildingSlimeTrapContextController SlimeTrapController { get; set; } = new();

    public Data_BuildingSlimeBungalowController SlimeBungalowController { get; set; } = new();

    public Data_BuildingCropsStandController MarketBuildingController { get; set; } = new();

    public Data_BuildingRestaurantController RestaurantController { get; set; } = new();

    public Data_BuildingFarmFieldController FarmFieldController { get; set; } = new();

    public Data_BuildingFloweryPathController FloweryPathController { get; set; } = new();

    public Data_BuildingLogBenchController LogBenchController { get; set; } = new();

    public Data_BuildingFountainController FountainController { get; set; } = new();

    public Data_BuildingCampfireController CampfireController { get; set; } = new();

    public Data_BuildingLuminarieController LuminarieController { get; set; } = new();

    public Data_BuildingScarecrowController ScarecrowController { get; set; } = new();

    public Data_BuildingPinwheelGardenController PinwheelGardenController { get; set; } = new();

    public Data_BuildingPlaygroundController PlaygroundController { get; set; } = new();

    public Data_BuildingGardenController GardenController { get; set; } = new();

    public Data_BuildingGreenHouseController GreenHouseController { get; set; } = new();

    public Data_BuildingSlimeLaboratoryController SlimeLaboratoryController { get; set; } = new();

    public Data_BuildingSlimeMergeController SlimeMergeController { get; set; } = new();

    public Data_BuildingHappyHouseController HappyHouseController { get; set; } = new();

    /// <summary>The same house's second dog.</summary>
    public Data_BuildingHappyHouseController BuddyHouseController { get; set; } = new();

    public Data_BuildingRobotCleanerController RobotCleanerController { get; set; } = new();

    public Data_ContentSlimeCompanyController SlimeCompanyController { get; set; } = new();

    public Data_ContentSlimeLeavedController SlimeLeavedController { get; set; } = new();

    public Data_DailyGiftController DailyGiftController { get; set; } = new();

    public Data_SlimeAdoptionController SlimeAdoptionController { get; set; } = new();

    /// <summary>The controllers that take up their work as soon as their records are loaded, in this order.</summary>
    internal Data_ControllerBase[] InLoadOrder =>
    [
        .. OfBuildings(static kind => kind.Loads == ELoadPhase.WithRecords),
        BuddyHouseController, SlimeCompanyController, SlimeLeavedController, DailyGiftController, SlimeAdoptionController,
    ];

    /// <summary>Those that have to see who and what stands on the farm before they begin.</summary>
    internal Data_ControllerBase[] AfterObjects => [.. OfBuildings(static kind => kind.Loads == ELoadPhase.AfterObjects)];

    /// <summary>The controllers that live with the clock, in their order within a second.</summary>
    internal Data_ControllerBase[] InTickOrder => [.. OfBuildings(static kind => kind.Ticks), SlimeAdoptionController];

    IEnumerable<Data_ControllerBase> OfBuildings(Func<BuildingKind, bool> isMeant) =>
        BuildingKinds.All.Where(kind => kind.Controller != null && isMeant(kind)).Select(kind => kind.Controller!(this));
}
