namespace SlimeFarm;

public sealed partial class GameStageEventHandler
{
    void HearSlimeCommands()
    {
        OnCommand<BM_SlimeSell>(command =>
        {
            if (!Logic.TrySlimeSell(command.target, showEffect: true, saveInSlimeLeavedController: true))
                return;
            UI.NpcNoti.SlimeSellSuccess();
            Data.Player.Context.Statistics.AddSlimesSell(1);
        });
        OnCommand<BM_SlimeBuy>(command => Logic.PreviewSlimeBuy(command.slimeData, command.rarity, command.isRarityGacha));
        OnCommand<BM_PreviewGuideOpenSlimeBuyOptions>(command => OpenSlimeBuyOptions(command.slimeData));
        OnCommand<BM_SlimeBuyOption>(command =>
        {
            Logic.TrySlimeBuyRepeatStop();
            if (command is { StartGacha: true, TargetSlimeData: { } kind })
                Logic.TrySlimeBuyRepeatStart(kind, command.TargetTargetRarity, command.GachaGachaCount).Forget("Trying for a rare slime");
        });
        OnCommand<BM_SlimeMerge>(command => Logic.TrySlimeMerge(command.targetLeft, command.targetRight));
        OnCommand<BM_SlimeLeavedRestore>(command => Logic.SlimeRecall(command.InstanceId).Forget("Calling a slime back"));
        OnCommand<BM_SlimeLeavedDelete>(command => Logic.SlimeRecallRemove(command.InstanceId).Forget("Forgetting a slime"));
        OnCommand<BM_SelectFavoriteSlime>(command => Logic.TrySelectFavoriteSlime(command.Slime));
        OnCommand<BM_SlimeArchive>(Archive);
        OnCommand<BM_SlimeBungalowAddSlot>(_ => Logic.TryBungalowAddSlot().Forget("Buying a bed for the bungalow"));
        OnCommand<BM_SlimeTakeAllGems>(command =>
        {
            if (command.TakeType == BM_SlimeTakeAllGems.ETakeType.InBungalowOnly)
                Logic.TrySlimeBungalowTakeAllGems().Forget("Collecting gems in the bungalow");
            else if (command.TakeType == BM_SlimeTakeAllGems.ETakeType.InActivatedOnly)
                Logic.TrySlimeActivatedTakeAllGems().Forget("Collecting gems");
        });
    }

    [MessageHandler]
    void OnBM_SlimeAddSlot(BM_SlimeAddSlot command) => Logic.TryGroundSizeUpWithGem();

    [MessageHandler]
    void OnBM_MobileSlimeNew(BM_MobileSlimeNew command) =>
        Logic.ProcessMobileSlimeNew(command.CommandType, command.Payload).Forget("Adopting a slime");

    void OpenSlimeBuyOptions(SlimeData? kind)
    {
        if (kind == null)
        {
            if (Presenter.Cursor.CursorInteraction.Target is not SlimeData placed)
                return;
            kind = placed;
            Logic.TryCancelWork();
        }
        UI.ShowSlimeBuyOption(kind, PlayerInventory.GetItemCount(EItemType.Gem));
    }

    void Archive(BM_SlimeArchive command, Action? success)
    {
        if (command.Archive && Logic.TrySendToBungalow(command.Target))
            success?.Invoke();
        else if (!command.Archive && Logic.TrySlimeTakeOutFromBungalow(command.Target))
            UI.Refresh();
    }
}
