namespace SlimeFarm;

/// <summary>Keeps the outline of one building that the farm lacks on a free spot. A click on it leads to the shop.</summary>
public sealed class BuildingSilhouetteManager(GameStage gameStage)
{
    const float SearchStep = 0.2f, Paleness = 0.4f;
    const int ShopTab = 1;

    static readonly EBuildingType[] BuildingOrder =
    [
        EBuildingType.Windmill, EBuildingType.Library, EBuildingType.Decorations, EBuildingType.Restaurant, EBuildingType.CropsStand,
        EBuildingType.SlimeMerge,
    ];

    SceneObject? _activeSilhouette;

    /// <summary>The kind that is shown, if any.</summary>
    public EBuildingType? ActiveSilhouetteType { get; private set; }

    /// <summary>The first one that could be built, and that is neither on the farm nor in its store.</summary>
    public EBuildingType? GetNextBuildingToShow() =>
        BuildingOrder.Where(kind => !gameStage.Data.Props.HasBuilding(kind) && IsUnlocked(kind)).Cast<EBuildingType?>().FirstOrDefault();

    public bool IsUnlocked(EBuildingType buildingType) => gameStage.Data.Props.IsUnlockedBuilding(buildingType);

    public bool IsTutorialCompleted() => gameStage.Data.Player.Context.Tutorial.IsCompleteAll();

    /// <summary>Not during the lessons, which have marks of their own.</summary>
    public void ShowSilhouette(EBuildingType buildingType)
    {
        if (!IsTutorialCompleted())
            return;
        HideCurrentSilhouette();
        var known = gameStage.Data.MasterData.PropData;
        if (!known.TryGetBuildingData(buildingType, 1, out var data) || GetRecommendedPosition(data) is not { } place
            || !known.TryGetBuildingData(EBuildingType.PreviewForInstall, 1, out var mark))
            return;
        _activeSilhouette = mark.CreateObject(gameStage.View.GOObjectContainer)!;
        ActiveSilhouetteType = buildingType;
        var preview = _activeSilhouette.Get<StagePropBuilding_Preview>()!;
        preview.SetPreviewBuilding(data);
        preview.SetLocalPosition(place);
        ApplySilhouetteStyle(preview);
        preview.Viewer.EnableCollider(true);
        preview.Viewer.EnableRenderer(true);
        preview.Viewer.EnableMouseEvent(false); // it is no building that could answer the pointer
        preview.Viewer.Renderer.Object.Add<BuildingSilhouetteClickHandler>().Setup(this, buildingType, data);
    }

    /// <summary>Pale and behind whoever walks by, so that nobody takes it for a building.</summary>
    public static void ApplySilhouetteStyle(StagePropBuilding_Preview preview)
    {
        preview.Viewer.Renderer.Alpha = Paleness;
        preview.Viewer.SetSortingGroupOnly(StageObjectSortingGroup.Prop_Building);
    }

    public void HideCurrentSilhouette()
    {
        _activeSilhouette?.Despawn();
        (_activeSilhouette, ActiveSilhouetteType) = (null, null);
    }

    /// <summary>The free place nearest to the middle.</summary>
    public Vector2? GetRecommendedPosition(BuildingData data) =>
        gameStage.Logic.FindFreePlace(data, Vector2.Zero, gameStage.Data.Contents.Context.StageGroundSize, SearchStep);

    /// <summary>Opens the farm house. The guide has a word to say when the player closes it and the outline still stands.</summary>
    public void OnSilhouetteClicked(EBuildingType buildingType, BuildingData buildingData)
    {
        var ui = gameStage.UI;
        if (_activeSilhouette == null || !Services.Get<ManagerViewportMask>().IsInsideViewportMask(_activeSilhouette.Transform.Position)
            || ui.ManagerUI.IsShow(EUIPanel.FarmHouseFacility) || gameStage.Presenter.GetFarmHouse() is not { } house)
            return;
        ui.ShowFarmHouse(house.InstanceID, ShopTab);
        ui.OnNextHide(EUIPanel.FarmHouseFacility, () =>
        {
            if (ActiveSilhouetteType == buildingData.eBuildingType)
                ui.NpcNoti.ShowSilhouetteBuildingComplete();
        });
    }
}
