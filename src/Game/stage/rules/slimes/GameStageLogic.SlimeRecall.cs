namespace SlimeFarm;

/// <summary>Slimes that have left the farm can be called back, or forgotten.</summary>
public sealed partial class GameStageLogic
{
    Data_ContentSlimeLeavedController LeftSlimes => Data.Contents.Context.SlimeLeavedController;

    /// <summary>Asks the player, takes the gems, and brings a slime back as it was.</summary>
    public async Task SlimeRecall(int msgInstanceId)
    {
        if (LeftSlimes.GetInstanceData(msgInstanceId) is not { } left)
            return;
        if (Data.Actors.Get(msgInstanceId) != null)
        {
            Forget(msgInstanceId); // it is here
            return;
        }
        var question = GetPriceQuestion($"SlimeRecallQuestion{Rng.Shared.Range(0, 5)}", left.Price);
        if (!await UI.ShowOkCancelDialog(UINpcPortraitImage.EType.Surprise, question)
            || !Data.MasterData.ActorData.TryGetData(left.SlimeDataGuid, out SlimeData? kind) || !TryPay(left.Price))
            return;
        if (await BringBack(kind, left.RestoreData) == null)
        {
            PlayerInventory.AddItem(EItemType.Gem, left.Price);
            return;
        }
        Player.Statistics.AddSlimesRecall(1);
        UI.NpcNoti.SlimeRecallSuccess();
        Forget(msgInstanceId);
    }

    /// <summary>Forgets a slime for good, if the player says so.</summary>
    public async Task SlimeRecallRemove(int msgInstanceId)
    {
        if (await UI.ShowOkCancelDialog(UINpcPortraitImage.EType.Surprise, GameLocalization.GetNpcNoti("SlimeRecallRemoveQuestion")))
            Forget(msgInstanceId);
    }

    Task<StageActor_Slime?> BringBack(SlimeData kind, StageActorRestoreData life)
    {
        var rarity = ERarity.Common;
        if (life.Payload is StageActor_SlimeContext context)
        {
            (context.IsLeaved, context.IsLocked, context.BungalowInstanceId, context.LeaveScore) = (false, false, 0, 0);
            rarity = context.Rarity;
        }
        life.LocalPosition = Vector2.Zero;
        return TrySpawnSlime(kind, rarity, Vector2.Zero, Vector2.One, life, npcPortraiteType: UINpcPortraitImage.EType.Normal);
    }

    void Forget(int leftSlimeId)
    {
        LeftSlimes.Remove(leftSlimeId);
        UI.Refresh();
    }
}
