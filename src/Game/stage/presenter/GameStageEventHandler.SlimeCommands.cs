namespace SlimeFarm;

public sealed partial class GameStageEventHandler
{
    void HearSlimeCommands()
    {
        OnCommand<BM_SlimeSell>(command =>
        {
            Logic.TrySlimeSell(command.target, showEffect: true, saveInSlimeLeavedController: true);
            UI.NpcNoti.SlimeSellSuccess();
            Data.Player.Context.Statistics.AddSlimesSell(1);
        });
        OnCommand<BM_SlimeMerge>(command => Logic.TrySlimeMerge(command.targetLeft, command.targetRight));
        OnCommand<BM_SlimeLeavedRestore>(command => Logic.SlimeRecall(command.InstanceId).Forget("Calling a slime back"));
        OnCommand<BM_SlimeLeavedDelete>(command => Logic.SlimeRecallRemove(command.InstanceId).Forget("Forgetting a slime"));
        OnCommand<BM_SelectFavoriteSlime>(command => Logic.TrySelectFavoriteSlime(command.Slime));
        OnCommand<BM_SlimeTakeAllGems>(_ => Logic.TrySlimeActivatedTakeAllGems().Forget("Collecting gems"));
        OnCommand<BM_SlimeAddSlot>(_ => Logic.TryGroundSizeUpWithGem());
    }
}
