namespace SlimeFarm;

/// <summary>One panel: how it is made, on which canvas it lies, which others it replaces, and whether Escape closes it.</summary>
public sealed record PanelEntry(Func<UIPresenterBase> Create, UiCanvas Canvas, EUIPanelGroup Group, bool ClosesWithEscape);

/// <summary>All panels of the game. A new panel gets its line here.</summary>
public static class PanelList
{
    public static readonly IReadOnlyDictionary<EUIPanel, PanelEntry> All = new Dictionary<EUIPanel, PanelEntry>
    {
        [EUIPanel.Title] = On<UIPanelTitlePresenter>(Ui.Main, closesWithEscape: false),
        [EUIPanel.TitleSetting] = On<UIPanelTitleSettingPresenter>(Ui.Main),
        [EUIPanel.WorldHUD] = On<UIWorldHudPresenter>(Ui.Main, closesWithEscape: false),
        [EUIPanel.FarmHouseFacility] = On<UIPanelFarmHouseFacilityPresenter>(Ui.Main, EUIPanelGroup.Main),
        [EUIPanel.FarmHouseSetting] = On<UIPanelFarmHouseSettingPresenter>(Ui.Main, EUIPanelGroup.Main),
        [EUIPanel.FarmHouseHelp] = On<UIPanelFarmHouseHelpPresenter>(Ui.Main),
        [EUIPanel.GameInfoSlimeLimit] = On<UIPanelGameInfoPresenter>(Ui.Main),
        [EUIPanel.GameInfoFrameMode] = On<UIPanelGameInfoPresenter>(Ui.Main),
        [EUIPanel.GameInfoScreenScroll] = On<UIPanelGameInfoPresenter>(Ui.Main),
        [EUIPanel.GameInfoSlimeDragAndDrop] = On<UIPanelGameInfoPresenter>(Ui.Main),
        [EUIPanel.GameInfoDropFoodInfo] = On<UIPanelGameInfoPresenter>(Ui.Main),
        [EUIPanel.GameInfoBuildingMoveAndStore] = On<UIPanelGameInfoPresenter>(Ui.Main),
        [EUIPanel.FarmHouseSupport] = On<UIPanelFarmHouseSupportPresenter>(Ui.Main),
        [EUIPanel.FarmHouseStaticstics] = On<UIPanelFarmHouseStaticsticsPresenter>(Ui.Main),
        [EUIPanel.StageActorSlimeViewer] = On<UIPanelStageActorSlimeViewerPresenter>(Ui.Main, EUIPanelGroup.Main),
        [EUIPanel.StageActorSlimeMerge] = On<UIPanelStageActorSlimeMergePresenter>(Ui.Main, EUIPanelGroup.Main),
        [EUIPanel.StageActorSlimeNew] = On<UIPanelStageActorSlimeNewPresenter>(Ui.Main),
        [EUIPanel.StageActorSlimeEvolve] = On<UIPanelStageActorSlimeEvolvePresenter>(Ui.Main),
        [EUIPanel.StageActorNameChanger] = On<UIPanelStageActorNameChangerPresenter>(Ui.Overlay),
        [EUIPanel.SlimeDragging] = On<UIPanelSlimeDraggingPresenter>(Ui.Overlay, closesWithEscape: false),
        [EUIPanel.BuildingCollection] = On<UIPanelBuildingCollectionPresenter>(Ui.Main, EUIPanelGroup.Main),
        [EUIPanel.SlimeBuyOption] = On<UIPanelSlimeBuyOptionPresenter>(Ui.Main),
        [EUIPanel.BuildingBungalow] = On<UIPanelBuildingBungalowPresenter>(Ui.Main, EUIPanelGroup.Main),
        [EUIPanel.BuildingDecoration] = On<UIPanelBuildingDecorationPresenter>(Ui.Main, EUIPanelGroup.Main),
        [EUIPanel.BuildingHappyHouse] = On<UIPanelBuildingHappyHousePresenter>(Ui.Main, EUIPanelGroup.Main),
        [EUIPanel.BuildingDogHouse] = On<UIPanelBuildingHappyHousePresenter>(Ui.Main, EUIPanelGroup.Main),
        [EUIPanel.BuildingRobotCleaner] = On<UIPanelBuildingRobotCleanerPresenter>(Ui.Main, EUIPanelGroup.Main),
        [EUIPanel.BuildingLevelup] = On<UIPanelBuildingLevelupPresenter>(Ui.Main),
        [EUIPanel.BuildingSelector] = On<UIPanelBuildingSelectorPresenter>(Ui.Main),
        [EUIPanel.MobileMainSlime] = On<UIPanelMobileMainSlimePresenter>(Ui.Main, EUIPanelGroup.Main),
        [EUIPanel.MobileMainSlimeFeed] = On<UIPanelMobileMainFeedPresenter>(Ui.Main, EUIPanelGroup.Main),
        [EUIPanel.MobileMainSlimeCollection] = On<UIPanelMobileMainCollectPresenter>(Ui.Main, EUIPanelGroup.Main),
        [EUIPanel.MobileMainShop] = On<UIPanelMobileMainShopPresenter>(Ui.Main, EUIPanelGroup.Main),
        [EUIPanel.MobileDailyGift] = On<UIPanelMobileDailyGiftPresenter>(Ui.Main, closesWithEscape: false),
        [EUIPanel.SelectCrop] = On<UIPanelSelectCropPresenter>(Ui.Main, EUIPanelGroup.Main),
        [EUIPanel.BuildingWindmill] = On<UIPanelBuildingWindmillPresenter>(Ui.Main),
        [EUIPanel.BuildingRestaurant] = On<UIPanelBuildingRestaurantPresenter>(Ui.Main, EUIPanelGroup.Main),
        [EUIPanel.BuildingCropsStand] = On<UIPanelBuildingCropsStandPresenter>(Ui.Main, EUIPanelGroup.Main),
        [EUIPanel.BuildingGreenHouse] = On<UIPanelBuildingGreenHousePresenter>(Ui.Main),
        [EUIPanel.BuildingSlimeLaboratory] = On<UIPanelBuildingSlimeLaboratoryPresenter>(Ui.Main, EUIPanelGroup.Main),
        [EUIPanel.BuildingLuminarie] = On<UIPanelBuildingLuminariePresenter>(Ui.Main, EUIPanelGroup.Main),
        [EUIPanel.BuildingGarden] = On<UIPanelBuildingGardenPresenter>(Ui.Main, EUIPanelGroup.Main),
        [EUIPanel.GlobalHUD] = On<UIPanelGlobalHudPresenter>(Ui.Overlay, closesWithEscape: false),
        [EUIPanel.ContentsManager] = On<UIPanelContentsManagerPresenter>(Ui.Main),
        [EUIPanel.DecoPackUploader] = On<UIPanelDecoPackUploaderPresenter>(Ui.Main),
        [EUIPanel.DecoItemUploader] = On<UIPanelDecoItemUploaderPresenter>(Ui.Main),
        [EUIPanel.BackgroundSetItemUploader] = On<UIPanelBackgroundSetItemUploaderPresenter>(Ui.Main),
        [EUIPanel.BackgroundItemUploader] = On<UIPanelBackgroundItemUploaderPresenter>(Ui.Main),
        [EUIPanel.SteamUGCReview] = On<UIPanelSteamUGCReviewPresenter>(Ui.Main),
        [EUIPanel.MessageBox] = On<UIPanelMessageBoxPresenter>(Ui.Overlay),
        [EUIPanel.DialogBox] = On<UIPanelDialogBoxPresenter>(Ui.Overlay),
        [EUIPanel.NotiBox] = On<UIPanelNotiBoxPresenter>(Ui.Overlay, closesWithEscape: false),
        [EUIPanel.NotiBoxWithNpc] = On<UIPanelNotiBoxWithNpcPresenter>(Ui.Overlay, closesWithEscape: false),
        [EUIPanel.RewardEffect] = On<UIPanelRewardEffectPresenter>(Ui.Overlay, closesWithEscape: false),
        [EUIPanel.AchievementUnlocked] = On<UIPanelAchievementUnlockedPresenter>(Ui.Overlay),
        [EUIPanel.SaveSlotNameChanger] = On<UIPanelSaveSlotNameChangerPresenter>(Ui.Overlay),
        [EUIPanel.PreviewGuide] = On<UIPanelPreviewGuidePresenter>(Ui.Overlay, closesWithEscape: false),
        [EUIPanel.CutScene] = On<UIPanelCutScenePresenter>(Ui.Overlay),
        [EUIPanel.FarmHouseLevelUpCutScene] = On<UIPanelFarmHouseLevelUpCutScenePresenter>(Ui.Overlay),
        [EUIPanel.TouchLock] = On<UIPanelTouchLockPresenter>(Ui.Overlay, closesWithEscape: false),
        [EUIPanel.TutorialFinger] = On<UIPanelTutorialFingerPresenter>(Ui.Overlay, closesWithEscape: false),
        [EUIPanel.Cursor] = On<UIPanelCursorPresenter>(Ui.Overlay, closesWithEscape: false),
        [EUIPanel.CameraOffHud] = On<UIPanelCameraOffHudPresenter>(Ui.Top, closesWithEscape: false),
        [EUIPanel.TooltipSimple] = On<UIPanelTooltipSimplePresenter>(Ui.Top, closesWithEscape: false),
    };

    static PanelEntry On<T>(UiCanvas canvas, EUIPanelGroup group = EUIPanelGroup.None, bool closesWithEscape = true)
        where T : UIPresenterBase, new() => new(() => new T(), canvas, group, closesWithEscape);
}
