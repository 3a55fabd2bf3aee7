namespace SlimeFarm;

/// <summary>The banner for something achieved.</summary>
public sealed partial class GameStageUI
{
    const float BannerPause = 2;

    /// <summary>True when the banner has been up for its time; false when the farm was left before, or the record is of no use.</summary>
    public async Task<bool> ShowAchievementCompleted(AchievementData achievement)
    {
        try
        {
            await Clocks.Scaled.Delay(BannerPause, CurrentStage.StageCancellationToken);
            await WaitForNoPanel();
            var banner = Describe(achievement);
            CurrentStage.Managers.Sound.PlayUI("Rewarded", 0.5f);
            Show(EUIPanel.AchievementUnlocked, banner);
            await Clocks.Scaled.Delay(BannerPause, CurrentStage.StageCancellationToken);
            return true;
        }
        catch (Exception e)
        {
            if (e is not OperationCanceledException)
                Log.Exception(e, $"Announcing {achievement.name} failed");
            return false;
        }
    }

    static AchievementUnlockedParams Describe(AchievementData achievement)
    {
        var condition = achievement.Conditions[0];
        var progress = condition.TargetValue < 2
            ? GameLocalization.GetDefault("Complete")
            : GameLocalization.GetDefault("Achieved!", new TextArgs { ["targetCount"] = DescribeTarget(condition) });
        var counted = GameLocalization.GetStatisticsType(condition.StatType.ToString()).Replace(progress, "");
        var description = achievement.AchievementDescription;
        return new(achievement.AchievementTitle, description == "" ? "" : $"\n\n{description}", $"\n{counted}: {progress}");
    }

    /// <summary>The time of play is counted in thousandths of a second, and the first upgrade leads to level 2.</summary>
    static string DescribeTarget(AchievementCondition condition) => condition.StatType switch
    {
        EStatisticsType.TotalPlayTimeSeconds => TimeUtils.GetRemainTimeStringLocalized((int)(condition.TargetValue / 1000)),
        EStatisticsType.FarmHouseUpgraded => NumberUtils.ToWithComma(condition.TargetValue + 1),
        _ => NumberUtils.ToWithComma(condition.TargetValue),
    };
}
