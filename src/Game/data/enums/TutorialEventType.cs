namespace SlimeFarm;

/// <summary>What the tutorial hears about.</summary>
public enum TutorialEventType
{
    UiClicked = 0,
    UiLongPressed,
    PanelOpened,
    PanelClosed,
    SceneLoaded,
    ValueChanged,
    UiRClicked,

    WorldClicked = 1000,
    WorldLongPressed,
    WorldDragged,
    WorldRClicked,
    WorldDobleClicked,
    WorldOnMouseEnter,
    WorldOnMouseExit,

    BuildingPurchased = 2000,
    BuildingLevelUp,
    BuildingInstalled,
    BuildingUninstalled,
    BuildingMoved,
    FarmField_Planted,
    FarmField_GrowUpComplete,
    FarmField_Harvested,

    SlimeCommand_Complete = 3000,
    SlimeCommand_Pet,

    ItemPickup = 4000,
}
