namespace SlimeFarm;

public sealed partial class GameStageLogic
{
    /// <summary>Nobody thinks of leaving in his first game seconds here.</summary>
    const float TimeToSettle = 600;

    readonly List<StageActor_Slime> _mayLeave = [];

    /// <summary>On a crowded farm as many slimes as are too many think of leaving: those who are least happy here.</summary>
    public void CalculateLeaveScores(float delta)
    {
        if (Data.Props.GetBuildingHighestLevel(EBuildingType.FarmHouse) <= 1 || !Player.Tutorial.IsCompleteAll())
            return;
        var candidates = GetSlimesOnStage(_mayLeave);
        candidates.RemoveAll(static slime => !slime.MayThinkOfLeaving);
        var (count, limit) = (GetActiveSlimeCount(), GetAvailableActiveSlimeCount());
        if (count <= limit)
        {
            foreach (var slime in candidates)
                slime.ResetLeaveScore();
            return;
        }
        foreach (var slime in candidates)
            slime.CalculateLeaveScore(delta, count, limit);
        candidates.Sort(static (a, b) => b.Context.LeaveScore.CompareTo(a.Context.LeaveScore));
        for (var i = 0; i < candidates.Count; i++)
        {
            if (i < count - limit)
                ThinkOfLeaving(candidates[i]);
            else
                candidates[i].ChangeStateToNormal();
        }
        if (candidates.Count > 0)
            UI.ShowGameInfoPanel(GameStageDataPlayer_GameInfo.EGameInfo.SlimeLimitInfo).Forget("Explaining why slimes leave");
    }

    void ThinkOfLeaving(StageActor_Slime slime)
    {
        if (slime.IsWaitForLeave || slime.Context.Statistics.LiveTime <= TimeToSettle || !slime.ChangeStateToLeave())
            return;
        Effect.ShowNotiBox(slime, GameLocalization.GetNpcNoti($"ChangeStateToLeaveSlime{Rng.Shared.Range(0, 5)}"));
        WarnOfLeaving(slime).Forget("Telling that a slime wants to leave");
    }

    /// <summary>On the page that is open the player may be making room, and the slime may stay after all.</summary>
    async Task WarnOfLeaving(StageActor_Slime slime)
    {
        await UI.WaitForNoPanel();
        if (slime is { IsValid: true, IsWaitForLeave: true } && UI.NpcNoti.LeaveSlimeExist())
            Managers.Sound.PlaySFX("SlimeLeave", 0.1f);
    }
}
