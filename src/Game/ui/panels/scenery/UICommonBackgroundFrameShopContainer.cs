namespace SlimeFarm;

/// <summary>The frames.</summary>
public sealed class UICommonBackgroundFrameShopContainer() : UICommonSceneryShopContainer("Decorations.Frames")
{
    public override void ChangeBackground(StageSceneryData data) =>
        WorldMessageBroker.Publish(new ChangeStageBackgroundFrame((StageBackgroundFrameData)data));

    protected override IEnumerable<StageSceneryData> Find(MasterData all) => all.StageBackgroundFrameDataList;
}
