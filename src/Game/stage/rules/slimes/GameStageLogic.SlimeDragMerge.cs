namespace SlimeFarm;

public sealed partial class GameStageLogic
{
    /// <summary>How close to its twin a slime has to be let go.</summary>
    const float MergeReach = 0.25f;

    /// <summary>A grown-up slime was laid on another one of its kind: both are sold, and one with a star more comes, for free.</summary>
    public async Task TrySlimeDragMerge(StageActor_Slime? targetSlime)
    {
        if (targetSlime is not { IsValid: true, Hold: < EHold.Away } || !IsReadyForTwin(targetSlime)
            || FindTwins(targetSlime).Where(IsInReach).RandomElement() is not { } twin)
            return;
        if (targetSlime.SlimeData.StarGrade >= HighestStarGrade)
        {
            UI.ShowNotiBox(GameLocalization.GetDefault("SlimeMergeFailed_AlreadyHighestGrade"));
            return;
        }
        if (GetEvolvable(targetSlime.SlimeData.StarGrade + 1).RandomElement() is not { } result)
        {
            UI.NpcNoti.CannotEvolveNomore();
            return;
        }
        var (rarity, place) = (RollRarity(targetSlime, twin), twin.GetLocalPosition());
        await Wait.NextFrame(StageToken);
        if (targetSlime is not { IsValid: true, Hold: < EHold.Away } || twin is not { IsValid: true, Hold: < EHold.Away })
            return;
        CountAsSold(targetSlime);
        CountAsSold(twin);
        TrySlimeSell(targetSlime, showEffect: true);
        TrySlimeSell(twin, showEffect: true);
        Player.Statistics.AddSlimeFusion(1);
        if (await TrySpawnSlime(result, rarity, place, Vector2.One, npcPortraiteType: UINpcPortraitImage.EType.Normal) is { } slime)
            WorldMessageBroker.Publish(new ShowStageObjectHud(slime));

        bool IsInReach(StageActor_Slime other) => Vector2.Distance(other.GetLocalPosition(), targetSlime.GetLocalPosition()) <= MergeReach;
    }

    static bool IsReadyForTwin(StageActor_Slime slime) => slime is { SlimeData.EvolveData: null, Context.IsLocked: false };

    /// <summary>Nobody who is busy with a show of his own, nor whom the player wants to keep.</summary>
    IEnumerable<StageActor_Slime> FindTwins(StageActor_Slime slime) => GetSlimesOnStage()
        .Where(other => other != slime && other.Data == slime.Data && !other.Context.IsLocked && other.Hold <= EHold.Expected);
}
