using static SlimeFarm.CursorInteraction;

namespace SlimeFarm;

/// <summary>Buildings go into the store, come back from it, or change their place.</summary>
public sealed partial class GameStageLogic
{
    const int Admirers = 5;
    const float AdmirersReach = 3, EmoteReach = 0.6f;

    /// <summary>Stores the first building of a kind, or sets it back.</summary>
    public bool TryFacilityInstall(EBuildingType type, bool installed)
    {
        if (Data.Props.TryGetFirst(type, out var building))
            return TryFacilityInstall(building, installed);
        Log.Error($"The farm has no {type} to store or to set back.");
        return false;
    }

    /// <summary>Sets a building back where it stood, or puts it into the store. One that is in use stays where it is.</summary>
    public bool TryFacilityInstall(StagePropBuilding building, bool installed)
    {
        if (installed)
            SetUp(building);
        else if (!TryStore(building))
            return false;
        PublishTutorialEvent(installed ? TutorialEventType.BuildingInstalled : TutorialEventType.BuildingUninstalled, building);
        Player.Statistics.AddBuildingsReinstall(1);
        UI.Refresh();
        return true;
    }

    /// <summary>Lets the player bring a building of a kind back from the store; of several he chooses one.</summary>
    public void PreviewFacilityMoving(EBuildingType type)
    {
        var stored = Data.Props.GetPropsOfType<StagePropBuilding>()
            .Where(building => building.BuildingType == type && !building.IsInstalled)
            .ToArray();
        if (stored.Length == 0)
            UI.NpcNoti.ThatsImpossibleAction();
        else
            UI.ShowBuildingSelector(true, stored, PreviewFacilityMoving);
    }

    /// <summary>Lets the player choose a new place for a building. Meanwhile it blocks none.</summary>
    public void PreviewFacilityMoving(StagePropBuilding building)
    {
        if (IsAbleToMove(building))
            StartFacilityMovingPreview(building.BuildingData, building);
        else
            UI.NpcNoti.ThatsImpossibleAction();
    }

    /// <summary>A picture of the building hangs from the pointer, and the building itself is gone until it is put down.</summary>
    public void StartFacilityMovingPreview(BuildingData buildingData, StagePropBuilding originalBuilding)
    {
        TryCancelWork();
        var wasInstalled = originalBuilding.IsInstalled;
        originalBuilding.TakeInHand();
        TrySlimeCancelCommandForReserver(originalBuilding);
        BringHand(buildingData, near: originalBuilding.GetLocalPosition());
        var preview = CreatePreview(buildingData, originalBuilding.GetLocalPosition());
        BeginPlacing(
            EInteraction.MoveStageObject, buildingData, preview, place => IsFreeFor(buildingData, place),
            onPlaced: place => PutDown(originalBuilding, place), onCancelled: () => originalBuilding.SetInstall(wasInstalled));
        UI.ShowPreviewGuide(
            true, GameLocalization.GetDefault("PreviewGuideTitle_MoveBuilding"),
            left: GameLocalization.GetDefault("ConfirmMoveForLeftClick"));
    }

    /// <summary>Asks the first building of a kind; without one nothing speaks against it.</summary>
    public bool IsAbleToMove(EBuildingType type) => !Data.Props.TryGetFirst(type, out var building) || IsAbleToMove(building);

    /// <summary>Not while somebody uses it who cannot just get out.</summary>
    public static bool IsAbleToMove(StagePropBuilding building) =>
        building.Object.GetAllInChildren<IStorageValidatable>(includeInactive: true).TrueForAll(static part => part.CanBeMoved);

    /// <summary>The player has clicked on a place for the building that he moves.</summary>
    public bool TryMoveFacility(BuildingData buildingData, Vector2 localPosition)
    {
        if (IsCollidingWithOtherBuildings(buildingData, localPosition))
        {
            RefusePlace(buildingData, localPosition);
            return false;
        }
        Player.Statistics.AddBuildingsPlaced(1);
        return true;
    }

    void PutDown(StagePropBuilding building, Vector2 place)
    {
        building.SetLocalPosition(place);
        SetUp(building);
        PublishTutorialEvent(TutorialEventType.BuildingInstalled, building);
        PublishTutorialEvent(TutorialEventType.BuildingMoved, building);
    }

    /// <summary>Slimes nearby hop out of its way, and some come to look at it.</summary>
    void SetUp(StagePropBuilding building)
    {
        building.SetInstall(true);
        Managers.Sound.PlayUI("DecoPlaced", 0.5f);
        Effect.ShowBuildingInstallEffect(building);
        ShowEmoteToNearbyIdleSlimes(building.GetLocalPosition(), EBehaviorType.CarryCropToWindmill, EmoteReach, useJump: true);
        EnqueueVisitToNewBuildingCommandToSomeSlimes(building, Admirers, AdmirersReach);
    }

    /// <summary>The player learns why a building can't be stored.</summary>
    bool TryStore(StagePropBuilding building)
    {
        foreach (var part in building.Object.GetAllInChildren<IStorageValidatable>(includeInactive: true))
        {
            if (part.CanBeStored(out var reason))
                continue;
            if (reason.Length > 0)
                UI.ShowNotiBox(reason);
            return false;
        }
        building.SetInstall(false);
        Effect.ShowSlimeGetNew(building, 2);
        TrySlimeCancelCommandForReserver(building);
        ShowEmoteToNearbyIdleSlimes(building.GetLocalPosition(), EBehaviorType.Die, EmoteReach);
        return true;
    }
}
