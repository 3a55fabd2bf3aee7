namespace SlimeFarm;

/// <summary>Every kind of building. A new one gets its line here and a folder beside this file.</summary>
public static class BuildingKinds
{
    /// <summary>In the order in which they live through a second.</summary>
    public static readonly IReadOnlyList<BuildingKind> All =
    [
        new(EBuildingType.CropsStand, StagePropBuilding_CropsStand.Build, farm => farm.MarketBuildingController,
            ELoadPhase.AfterObjects, Ticks: true, Page: (ui, building) => ui.ShowCropsStand(building), Weight: 0.2f),
        new(EBuildingType.FarmField, StagePropBuilding_FarmField.Build, farm => farm.FarmFieldController,
            Ticks: true, Click: (ui, building) => ui.BuildingMenus.TouchField(building), Softness: 0.2f, Weight: 0.2f),
        new(EBuildingType.Restaurant, StagePropBuilding_Restaurant.Build, farm => farm.RestaurantController,
            ELoadPhase.AfterObjects, Ticks: true, Page: (ui, building) => ui.ShowRestaurant(building)),
        new(EBuildingType.FloweryPath, StagePropBuilding_FloweryPath.Build, farm => farm.FloweryPathController,
            Ticks: true, Click: (ui, building) => ui.ShowFloweryPath(building), Softness: 0.3f, Weight: 0.1f),
        new(EBuildingType.LogBench, StagePropBuilding_LogBench.Build, farm => farm.LogBenchController,
            ELoadPhase.AfterObjects, Ticks: true, Click: (ui, building) => ui.ShowLogBench(building), Softness: 0.3f, Weight: 0.1f),
        new(EBuildingType.Fountain, StagePropBuilding_Fountain.Build, farm => farm.FountainController,
            Ticks: true, Click: (ui, building) => ui.ShowFountain(building), Softness: 0.3f, Weight: 0.2f),
        new(EBuildingType.Campfire, StagePropBuilding_Campfire.Build, farm => farm.CampfireController,
            Ticks: true, Click: (ui, building) => ui.BuildingMenus.TouchCampfire(building), Softness: 0.3f, Weight: 0.2f),
        new(EBuildingType.Luminarie, StagePropBuilding_Luminarie.Build, farm => farm.LuminarieController,
            Ticks: true, Click: (ui, building) => ui.BuildingMenus.TouchLuminarie(building), Softness: 0.3f, Weight: 0.2f),
        new(EBuildingType.Scarecrow, StagePropBuilding_Scarecrow.Build, farm => farm.ScarecrowController,
            Ticks: true, Click: (ui, building) => ui.ShowScarecrow(building), Softness: 0.3f, Weight: 0.1f),
        new(EBuildingType.PinwheelGarden, StagePropBuilding_PinwheelGarden.Build, farm => farm.PinwheelGardenController,
            Ticks: true, Click: (ui, building) => ui.ShowPinwheelGarden(building), Softness: 0.3f, Weight: 0.2f),
        new(EBuildingType.Playground, StagePropBuilding_Playground.Build, farm => farm.PlaygroundController,
            Ticks: true, Click: (ui, building) => ui.ShowPlayGround(building), Softness: 0.3f, Weight: 0.2f),
        new(EBuildingType.Garden, StagePropBuilding_Garden.Build, farm => farm.GardenController,
            ELoadPhase.AfterObjects, Ticks: true, Page: (ui, building) => ui.ShowGarden(building), Softness: 0.3f, Weight: 0.2f),
        new(EBuildingType.GreenHouse, StagePropBuilding_GreenHouse.Build, farm => farm.GreenHouseController,
            ELoadPhase.AfterObjects, Ticks: true, Page: (ui, building) => ui.ShowGreenHouse(building)),
        new(EBuildingType.SlimeMerge, StagePropBuilding_SlimeMerge.Build, farm => farm.SlimeMergeController,
            ELoadPhase.AfterObjects, Ticks: true, Click: (ui, building) => ui.BuildingMenus.TouchMergeMachine(building)),
        new(EBuildingType.SlimeTrap, StagePropBuilding_SlimeTrap.Build, farm => farm.SlimeTrapController,
            Click: (ui, building) => ui.BuildingMenus.TouchTrap(building), Softness: 0.2f, Weight: 0.2f),
        new(EBuildingType.SlimeBungalow, StagePropBuilding_SlimeBungalow.Build, farm => farm.SlimeBungalowController,
            ELoadPhase.AfterObjects, Page: (ui, building) => ui.ShowSlimeBungalow(building)),
        new(EBuildingType.SlimeLaboratory, Controller: farm => farm.SlimeLaboratoryController,
            Loads: ELoadPhase.AfterObjects, Page: (ui, building) => ui.ShowSlimeLaboratory(building)),
        new(EBuildingType.HappyHouse, Controller: farm => farm.HappyHouseController,
            Page: (ui, building) => ui.ShowHappyHouse(building), Softness: 0.2f),
        new(EBuildingType.RobotCleaner, Controller: farm => farm.RobotCleanerController,
            Page: (ui, building) => ui.ShowRobotCleaner(building), Softness: 0.2f),
        new(EBuildingType.FarmHouse, StagePropBuilding_FarmHouse.Build,
            Click: (ui, _) => ui.ShowMyBuildings(), Weight: 0.5f),
        new(EBuildingType.Windmill, StagePropBuilding_Windmill.Build,
            Page: (ui, building) => ui.ShowWindmill(building)),
        new(EBuildingType.Decorations,
            Page: (ui, building) => ui.ShowDecorations(building), Weight: 0.1f),
        new(EBuildingType.Library,
            Page: (ui, building) => ui.ShowLibrary(building)),
        new(EBuildingType.Warehouse, Softness: 0.2f),
        new(EBuildingType.Fence, StagePropBuilding_Fence.Build, Softness: 0, Weight: 1),
        new(EBuildingType.Preview, StagePropBuilding_Preview.Build, Softness: 0, Weight: 1),
        new(EBuildingType.PreviewForInstall, StagePropBuilding_Preview.Build, Softness: 0, Weight: 1),
    ];

    static readonly Dictionary<EBuildingType, BuildingKind> ByType = All.ToDictionary(kind => kind.Type);

    public static BuildingKind Of(EBuildingType type) =>
        ByType.GetValueOrDefault(type) ?? throw new InvalidOperationException($"{type} has no line in {nameof(BuildingKinds)}.");
}
