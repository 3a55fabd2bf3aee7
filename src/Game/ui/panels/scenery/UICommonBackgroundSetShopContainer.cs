namespace SlimeFarm;

/// <summary>Whole sceneries: the game's own, which are hung up piece by piece, then the shared ones, which cost nothing.</summary>
public sealed class UICommonBackgroundSetShopContainer() : UICommonSceneryShopContainer("Decorations.Sets")
{
    public override void ChangeBackground(StageSceneryData data)
    {
        var set = (StageBackgroundSetData)data;
        if (set is ISharedRecord)
        {
            WorldMessageBroker.Publish(new ChangeStageBackgroundSet(set, UseToggle: false));
            return;
        }
        foreach (var piece in set.BackgroundData)
            WorldMessageBroker.Publish(new ChangeStageBackground(piece, UseToggle: false));
        WorldMessageBroker.Publish(new ChangeStageBackgroundGround(set.GroundData!));
        WorldMessageBroker.Publish(new ChangeStageBackgroundFrame(set.FrameData!));
    }

    protected override IEnumerable<StageSceneryData> Find(MasterData all) => all.StageBackgroundSetDataList;

    /// <summary>Who has all pieces of a set that can be seen needs not buy it.</summary>
    protected override bool IsOurs(GameStageDataPlayer_Background chosen, StageSceneryData data) => base.IsOurs(chosen, data)
        || data is StageBackgroundSetData set && base.IsOurs(chosen, set.GroundData!)
        && set.BackgroundData.TrueForAll(piece => base.IsOurs(chosen, piece));

    protected override bool IsInUse(GameStageDataPlayer_Background chosen, StageSceneryData data) =>
        data is StageBackgroundSetData set and not ISharedRecord
            ? !chosen.Context.UsingUGCSet && chosen.IsUsing(set.FrameData!.guid) && chosen.IsUsing(set.GroundData!.guid)
                && set.BackgroundData.TrueForAll(piece => chosen.IsUsing(piece.guid))
            : base.IsInUse(chosen, data);
}
