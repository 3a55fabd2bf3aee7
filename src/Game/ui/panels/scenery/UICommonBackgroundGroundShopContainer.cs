namespace SlimeFarm;

/// <summary>The grounds.</summary>
public sealed class UICommonBackgroundGroundShopContainer() : UICommonSceneryShopContainer("Decorations.Ground")
{
    public override void ChangeBackground(StageSceneryData data) =>
        WorldMessageBroker.Publish(new ChangeStageBackgroundGround((StageBackgroundGroundData)data));

    protected override IEnumerable<StageSceneryData> Find(MasterData all) => all.StageBackgroundGroundDataList;
}
