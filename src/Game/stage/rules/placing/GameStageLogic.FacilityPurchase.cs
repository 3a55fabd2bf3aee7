using static SlimeFarm.CursorInteraction;

namespace SlimeFarm;

/// <summary>New buildings: choosing a place, paying, and how slimes welcome them. A true answer ends the placing.</summary>
public sealed partial class GameStageLogic
{
    const int Visitors = 10;
    const float VisitReach = 10;
    const float ConstructionVolume = 0.5f;
    const int ConstructionSounds = 3;

    /// <summary>Lets the player choose a place for a building of a kind.</summary>
    public void PreviewFacilityPurchasing(EBuildingType type)
    {
        if (!Data.MasterData.PropData.TryGetBuildingData(type, 1, out var data))
            throw new ArgumentException($"{type} lv1 = no buildingData");
        var price = GetFacilityPrice(data) ?? 0;
        if (!CanPay(price))
            return;
        TryCancelWork();
        BringHand(data, near: Vector2.Zero);
        var preview = CreatePreview(data, View.GetMouseLocalPosition(Vector2.Zero));
        BeginPlacing(EInteraction.PurchaseStageObject, data, preview, place => IsFreeFor(data, place) && HasGems(price));
        UI.ShowPreviewGuide(
            true, GameLocalization.GetDefault("PreviewGuideTitle_Building"), left: GameLocalization.GetDefault("ConfirmBuildForLeftClick"));
        UI.ShowPreviewGuildBuildingAfter(true);
    }

    public void PreviewFarmFieldBuyPlot()
    {
        if (Data.MasterData.PropData.TryGetBuildingData(EBuildingType.FarmField, 1, out var field) && MayHaveAnother(field))
            PreviewFacilityPurchasing(EBuildingType.FarmField);
        else
            UI.NpcNoti.NoPossibleBuyMore();
    }

    /// <summary>Builds where the player has clicked, if the place, the number and his gems allow it.</summary>
    public async Task<bool> TryPurchaseFacility(BuildingData buildingData, Vector2 localPosition)
    {
        if (buildingData.eBuildingType == EBuildingType.FarmField)
            return await TryPurchaseFarmField(buildingData, localPosition);
        if (buildingData.eBuildingType != EBuildingType.None)
            return await TryBuild(buildingData, localPosition, Celebrate);
        Log.Warning($"{buildingData} is no kind of building.");
        UI.NpcNoti.FacilityNeedSelect();
        return false;
    }

    /// <summary>Nobody celebrates another field.</summary>
    public async Task<bool> TryPurchaseFarmField(BuildingData buildingData, Vector2 localPosition) =>
        buildingData.eBuildingType == EBuildingType.FarmField && await TryBuild(buildingData, localPosition);

    async Task<bool> TryBuild(BuildingData buildingData, Vector2 localPosition, Action<StagePropBuilding>? onBuilt = null)
    {
        localPosition = PullToMarker(buildingData, localPosition);
        if (!MayStandAt(buildingData, localPosition))
            return false;
        if (!MayHaveAnother(buildingData))
        {
            UI.NpcNoti.NoPossibleBuyMore();
            return false;
        }
        if (GetFacilityPrice(buildingData) is not (> 0 and var price))
        {
            Log.Warning($"{buildingData} has no price in gems.");
            return true;
        }
        if (!TryPay(price))
        {
            RefreshContentLock();
            return true;
        }
        var roots = Presenter.Creator.Create(buildingData, 1, localPosition);
        if (await WaitForBought<StagePropBuilding>(roots, price) is not { } building)
            return false;
        Effect.ShowBuildingInstallEffect(building);
        Effect.ShowGemConsumeTextWithGem(building, price);
        PublishTutorialEvent(TutorialEventType.BuildingPurchased, building);
        Player.Statistics.AddBuildingsBuy(1);
        onBuilt?.Invoke(building);
        UI.Refresh();
        RefreshContentLock();
        return true;
    }

    /// <summary>Tells the player what is wrong with a place; he may try another one.</summary>
    bool MayStandAt(BuildingData data, Vector2 place)
    {
        if (!IsSamePositionFromPreviewForInstall(data, place, MarkerReach))
        {
            UI.NpcNoti.MustInstallAtPreviewPosition();
            Managers.Cursor.InvokeError();
            return false;
        }
        if (!IsCollidingWithOtherBuildings(data, place))
            return true;
        Player.Statistics.AddCanNotBuildThere(1);
        UI.ShowGameInfoPanel(GameStageDataPlayer_GameInfo.EGameInfo.BuildingMoveAndStore).Forget("Explaining how to make room");
        RefusePlace(data, place);
        return false;
    }

    bool MayHaveAnother(BuildingData data) =>
        Data.Props.GetBuildingCount(data.eBuildingType) < GetFacilityMaxAmount(data)
        && (data.eBuildingType != EBuildingType.FarmField || FarmFields.HasNextField());

    /// <summary>A new building brings hammering and visitors.</summary>
    void Celebrate(StagePropBuilding building)
    {
        Player.EventLog.AddLog(new PlayerEvent(EPlayerEventType.FacilityBuild) { BuildingType = building.BuildingType });
        EnqueueVisitToNewBuildingCommandToSomeSlimes(building, Visitors, VisitReach);
        PlayConstruction(building.BuildingData);
    }

    void PlayConstruction(BuildingData data)
    {
        if (data.ConstructionSound.Length > 0)
        {
            Managers.Sound.PlaySFX("BuildingConstruct/" + data.ConstructionSound, ConstructionVolume);
            return;
        }
        Managers.Sound.PlaySFX($"Construction{Rng.Shared.Range(0, ConstructionSounds)}", ConstructionVolume);
        Managers.Sound.PlaySFX($"ConstructionHammer{Rng.Shared.Range(0, ConstructionSounds)}", ConstructionVolume);
    }
}
