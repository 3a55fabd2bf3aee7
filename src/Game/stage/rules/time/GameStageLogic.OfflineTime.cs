namespace SlimeFarm;

public sealed partial class GameStageLogic
{
    /// <summary>Applies the seconds for which the farm was left alone, a day at most.</summary>
    public void ProcessOfflineTime(double timeDifference)
    {
        var away = (float)Math.Clamp(timeDifference, 0, Player.InGameTime.DayTimeSeconds);
        AdvanceClock(away);
        FarmFields.OnTickSec_ForSlowUpdate(away);
        if (away > 0)
            Data.Contents.Context.MarketBuildingController.SyncDayTime();
        foreach (var slime in Data.Actors.Slimes)
            slime.ProduceGem(away, out _);
        AdvanceAdoption(timeDifference);
    }

    void AdvanceClock(float away)
    {
        var clock = Player.InGameTime;
        if (away >= clock.DayTimeSeconds)
        {
            var day = clock.DayIndex;
            clock.Initialize((int)clock.DayTimeSeconds);
            clock.DayIndex = day + 1;
            FarmFields.RefreshBuffs(forceTier: 0);
            ForgetPlansOfYesterday();
            return;
        }
        var before = clock.DayProgress01;
        var after = before + away / clock.DayTimeSeconds;
        var dawn = clock.GetDawnStart01();
        if ((before < dawn && dawn <= after) || 1 + dawn <= after)
        {
            clock.DayIndex++;
            FarmFields.RefreshBuffs(forceTier: 0);
        }
        if (after >= 1)
            ForgetPlansOfYesterday();
        clock.DayProgress01 = after;
        clock.OnAfterLoad(0);
    }

    /// <summary>What a slime was about to do makes no sense any more. Whoever is in a merge or in bed stays there.</summary>
    void ForgetPlansOfYesterday()
    {
        foreach (var slime in Data.Actors.Slimes)
        {
            if (slime.Hold < EHold.Away)
                slime.CommandRunner.Clear();
        }
    }
}
