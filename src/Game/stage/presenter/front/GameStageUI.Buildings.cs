namespace SlimeFarm;

/// <summary>The pages of buildings. A page is given its building and reads the rest itself, so that it is never stale.</summary>
public sealed partial class GameStageUI
{
    /// <summary>Whose page a number asks for.</summary>
    static readonly Dictionary<EUIPanel, EBuildingType> PageOwners = new()
    {
        [EUIPanel.BuildingBungalow] = EBuildingType.SlimeBungalow,
        [EUIPanel.BuildingCropsStand] = EBuildingType.CropsStand,
        [EUIPanel.BuildingDecoration] = EBuildingType.Decorations,
        [EUIPanel.BuildingGarden] = EBuildingType.Garden,
        [EUIPanel.BuildingGreenHouse] = EBuildingType.GreenHouse,
        [EUIPanel.BuildingHappyHouse] = EBuildingType.HappyHouse,
        [EUIPanel.BuildingCollection] = EBuildingType.Library,
        [EUIPanel.BuildingRestaurant] = EBuildingType.Restaurant,
        [EUIPanel.BuildingRobotCleaner] = EBuildingType.RobotCleaner,
        [EUIPanel.BuildingWindmill] = EBuildingType.Windmill,
        [EUIPanel.BuildingSlimeLaboratory] = EBuildingType.SlimeLaboratory,
    };

    public void ShowSlimeBungalow(StagePropBuilding building) => TogglePage(EUIPanel.BuildingBungalow, building);

    public void ShowCropsStand(StagePropBuilding building)
    {
        building.Get<StagePropBuilding_CropsStand>()?.FeelIcon.HideAll(); // the player looks in
        TogglePage(EUIPanel.BuildingCropsStand, building);
    }

    public void ShowDecorations(StagePropBuilding building) => TogglePage(EUIPanel.BuildingDecoration, building);

    public void ShowGarden(StagePropBuilding building) => TogglePage(EUIPanel.BuildingGarden, building);

    public void ShowGreenHouse(StagePropBuilding building)
    {
        building.Get<StagePropBuilding_GreenHouse>()?.FeelIcon.HideAll();
        TogglePage(EUIPanel.BuildingGreenHouse, building);
    }

    public void ShowHappyHouse(StagePropBuilding building) => TogglePage(EUIPanel.BuildingDogHouse, building);

    public void ShowLibrary(StagePropBuilding building) => TogglePage(EUIPanel.BuildingCollection, building);

    public void ShowRestaurant(StagePropBuilding building) => TogglePage(EUIPanel.BuildingRestaurant, building);

    public void ShowRobotCleaner(StagePropBuilding building) => TogglePage(EUIPanel.BuildingRobotCleaner, building);

    public void ShowWindmill(StagePropBuilding building) => TogglePage(EUIPanel.BuildingWindmill, building);

    /// <summary>The book, whether or not the farm has a library.</summary>
    public void ShowLibraryForce() => TogglePanel(EUIPanel.BuildingCollection);

    /// <summary>Research goes on in a stored laboratory, too.</summary>
    public void ShowSlimeLaboratory(StagePropBuilding building) => TogglePanel(EUIPanel.BuildingSlimeLaboratory, building);

    /// <summary>The first two arguments are chosen already, if they are slimes.</summary>
    public void ShowSlimeMerge(StagePropBuilding building, params object[] msgParams)
    {
        if (!IsInstalled(building))
            return;
        TogglePanel(EUIPanel.StageActorSlimeMerge, new UIPanelStageActorSlimeMergeParam(
            PlayerInventory.GetItemCount(EItemType.Gem),
            msgParams.ElementAtOrDefault(0) as StageActor_Slime, msgParams.ElementAtOrDefault(1) as StageActor_Slime));
    }

    public void ShowScarecrow(StagePropBuilding building) => TellOf(building, NpcNoti.ScarecrowStatus);

    public void ShowPlayGround(StagePropBuilding building) => TellOf(building, NpcNoti.PlayGroundStatus);

    public void ShowPinwheelGarden(StagePropBuilding building) => TellOf(building, NpcNoti.PinwheelGardenStatus);

    public void ShowLogBench(StagePropBuilding building) => TellOf(building, NpcNoti.LogBenchStatus);

    public void ShowFountain(StagePropBuilding building) => TellOf(building, NpcNoti.FountainStatus);

    public void ShowFloweryPath(StagePropBuilding building) => TellOf(building, NpcNoti.FloweryPathStatus);

    /// <summary>The arch has no page: its menu asks for the show.</summary>
    public void ShowLuminarie(StagePropBuilding building) => IsInstalled(building);

    /// <summary>The campfire has no page: its menu lights it.</summary>
    public void ShowCampfire(StagePropBuilding building) => TellOf(building, static () => Log.Info("준비중"));

    void ShowPageOfFirstBuilding(EUIPanel page)
    {
        if (!PageOwners.TryGetValue(page, out var type))
            Log.Error($"no handler {page}");
        else if (Data.Props.TryGetFirst(type, out var building))
            BuildingKinds.Of(type).Page!(this, building);
    }

    void TogglePage(EUIPanel page, StagePropBuilding building)
    {
        if (IsInstalled(building))
            TogglePanel(page, building);
    }

    static void TellOf(StagePropBuilding building, Action line)
    {
        if (IsInstalled(building))
            line();
    }

    static bool IsInstalled(StagePropBuilding building)
    {
        if (!building.IsInstalled)
            Log.Info("설치가 되어있지 않음");
        return building.IsInstalled;
    }
}
