namespace SlimeFarm;

/// <summary>The pictures of some layers. Where there are several layers, a click on a piece that hangs there takes it down.</summary>
public sealed class UICommonBackgroundShopContainer(string heading, IReadOnlyList<int> layerList) : UICommonSceneryShopContainer(heading)
{
    public override void ChangeBackground(StageSceneryData data) =>
        WorldMessageBroker.Publish(new ChangeStageBackground((StageBackgroundData)data, UseToggle: layerList.Count > 1));

    /// <summary>Without the empty one, behind which there is nothing.</summary>
    protected override IEnumerable<StageSceneryData> Find(MasterData all) => all.StageBackgroundDataList
        .Where(piece => layerList.Contains(piece.Layer) && piece.guid != GameStageDataPlayer_BackgroundContext.EmptyBackgroundDataGuid);
}
