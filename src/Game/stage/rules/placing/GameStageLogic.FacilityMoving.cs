using static SlimeFarm.CursorInteraction;

namespace SlimeFarm;

/// <summary>Buildings go into the store, come back from it, or change their place.</summary>
public sealed partial class GameStageLogic
{
    const int Admirers = 5;
    const float AdmirersReach = 3, EmoteReach = 0.6f, EmoteSeconds = 2;

    /// <summary>Puts a building into the store. One that is in use stays where it is, and the player learns why.</summary>
    public bool TryFacilityUninstall(StagePropBuilding building)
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
        TrySlimeCancelCommandForReserver(building);
        ShowEmoteToNearbyIdleSlimes(building.GetLocalPosition(), EBehaviorType.Die, EmoteReach, EmoteSeconds);
        PublishTutorialEvent(TutorialEventType.BuildingUninstalled, building);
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
        if (!IsAbleToMove(building))
        {
            UI.NpcNoti.ThatsImpossibleAction();
            return;
        }
        var (data, wasInstalled) = (building.BuildingData, building.IsInstalled);
        BeginPlacing(
            EInteraction.MoveStageObject, data, CreatePreview(data, building.GetLocalPosition()), place => IsFreeFor(data, place),
            onPlaced: place => PutDown(building, place), onCancelled: () => building.SetInstall(wasInstalled));
        UI.ShowPreviewGuide(
            true, GameLocalization.GetDefault("PreviewGuideTitle_MoveBuilding"),
            left: GameLocalization.GetDefault("ConfirmMoveForLeftClick"));
        building.SetInstall(false);
    }

    /// <summary>Nobody may be disturbed who uses it.</summary>
    public static bool IsAbleToMove(StagePropBuilding building) =>
        building.Object.GetAllInChildren<IStorageValidatable>(includeInactive: true).TrueForAll(static part => part.CanBeMoved);

    /// <summary>The player has clicked on a place for the building that he moves.</summary>
    public bool TryMoveFacility(BuildingData buildingData, Vector2 localPosition)
    {
        if (IsCollidingWithOtherBuildings(buildingData, localPosition))
        {
            UI.NpcNoti.CannotBuildOverlapping();
            Managers.Cursor.InvokeError();
            return false;
        }
        Player.Statistics.AddBuildingsPlaced(1);
        return true;
    }

    void PutDown(StagePropBuilding building, Vector2 place)
    {
        building.SetLocalPosition(place);
        building.SetInstall(true);
        Effect.ShowBuildingInstallEffect(building);
        PublishTutorialEvent(TutorialEventType.BuildingInstalled, building);
        PublishTutorialEvent(TutorialEventType.BuildingMoved, building);
        ShowEmoteToNearbyIdleSlimes(place, EBehaviorType.CarryCropToWindmill, EmoteReach, EmoteSeconds, useJump: true);
        EnqueueVisitToNewBuildingCommandToSomeSlimes(building, Admirers, AdmirersReach);
        TrySlimeCancelCommandForReserver(building);
    }
}
