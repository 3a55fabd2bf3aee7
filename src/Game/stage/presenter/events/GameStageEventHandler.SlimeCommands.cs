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
        OnCommand<BM_SlimeBuy>(command => Logic.PreviewSlimeBuy(command.SlimeData));
        OnCommand<BM_SlimeBuyOption>(command =>
        {
            Logic.TrySlimeBuyRepeatStop();
            if (command.TargetSlimeData is { } kind)
                Logic.TrySlimeBuyRepeatStart(kind, command.TargetRarity, command.GachaCount).Forget("Trying for a rare slime");
        });
        OnCommand<BM_SlimeMerge>(command => Logic.TrySlimeMerge(command.targetLeft, command.targetRight));
        OnCommand<BM_SlimeLeavedRestore>(command => Logic.SlimeRecall(command.InstanceId).Forget("Calling a slime back"));
        OnCommand<BM_SlimeLeavedDelete>(command => Logic.SlimeRecallRemove(command.InstanceId).Forget("Forgetting a slime"));
        OnCommand<BM_SelectFavoriteSlime>(command => Logic.TrySelectFavoriteSlime(command.Slime));
        OnCommand<BM_SlimeArchive>(Archive);
        OnCommand<BM_SlimeBungalowAddSlot>(_ => Logic.TryBungalowAddSlot().Forget("Buying a bed for the bungalow"));
        OnCommand<BM_SlimeTakeAllGems>(command =>
            (command.InBungalow ? Logic.TrySlimeBungalowTakeAllGems() : Logic.TrySlimeActivatedTakeAllGems()).Forget("Collecting gems"));
        OnCommand<BM_SlimeAddSlot>(_ => Logic.TryGroundSizeUpWithGem());
    }

    void Archive(BM_SlimeArchive command)
    {
        var slime = command.Target;
        if (!command.Archive)
        {
            if (Logic.TrySlimeTakeOutFromBungalow(slime))
                UI.Refresh();
            return;
        }
        if (slime.BehaviorAI.IsBehaviorLocked)
        {
            UI.NpcNoti.DontTouchRightNow();
            return;
        }
        slime.BehaviorAI.RunCommand(EBehaviorType.VisitToBungalow, 0, clearQueuedCommands: true);
        UI.NpcNoti.SendSlimeToBungalow();
    }
}
