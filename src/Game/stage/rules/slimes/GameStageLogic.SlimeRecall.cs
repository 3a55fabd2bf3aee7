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
            LeftSlimes.Remove(msgInstanceId); // it is here
            UI.Refresh();
            return;
        }
        if (!CheckActiveSlimeSeat())
            return;
        var question = GetPriceQuestion($"SlimeRecallQuestion{Rng.Shared.Range(0, 5)}", left.Price);
        if (!Data.MasterData.ActorData.TryGetData(left.SlimeDataGuid, out SlimeData? kind)
            || !await AskAndBuy(left, question, left.Price, CanComeBack, ComesBack, UINpcPortraitImage.EType.Surprise))
            return;
        Player.Statistics.AddSlimesRecall(1);
        UI.NpcNoti.SlimeRecallSuccess();

        bool CanComeBack() => LeftSlimes.GetInstanceData(msgInstanceId) == left && CheckActiveSlimeSeat();

        async Task<bool> ComesBack()
        {
            if (await BringBack(kind, left.RestoreData) == null)
                return false;
            LeftSlimes.Remove(msgInstanceId);
            return true;
        }
    }

    /// <summary>Forgets a slime for good, if the player says so.</summary>
    public Task SlimeRecallRemove(int msgInstanceId)
    {
        var question = GameLocalization.GetNpcNoti("SlimeRecallRemoveQuestion");
        return LeftSlimes.GetInstanceData(msgInstanceId) is { } left
            ? AskAndDo(left, question, static () => true, () => LeftSlimes.Remove(msgInstanceId), UINpcPortraitImage.EType.Surprise)
            : Task.CompletedTask;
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
}
