namespace SlimeFarm;

/// <summary>The wallpapers.</summary>
public sealed class UICommonBackgroundWallPaperShopContainer() : UICommonSceneryShopContainer("Decorations.Wallpaper")
{
    /// <summary>The farm has no wall to hang one on.</summary>
    public override void ChangeBackground(StageSceneryData data) { }

    protected override IEnumerable<StageSceneryData> Find(MasterData all) => all.StageWallPaperDataList;
}
