namespace SlimeFarm;

/// <summary>What the player has achieved and been rewarded for, by the guids of the achievements.</summary>
public sealed class GameStageDataPlayer_Achievement
{
    /// <summary>The achievement for leaving the finished farm to itself.</summary>
    const string SilentFarm = "ac3d7cac-9be9-4c5a-a764-c502a81162a9";

    const int SilentFarmLevel = 5;

    public event Action<AchievementData>? OnAchievementCompleted;

    public event Action<AchievementData>? OnRewardClaimed;

    public HashSet<string> CompletedAchievements { get; set; } = [];

    public HashSet<string> ClaimedRewards { get; set; } = [];

    public bool IsCompleted(string achievementGuid) => CompletedAchievements.Contains(achievementGuid);

    public bool IsRewardClaimed(string achievementGuid) => ClaimedRewards.Contains(achievementGuid);

    /// <summary>
    /// True when the achievement is completed by this very call. Nothing in the game calls it: this edition has no achievements to win.
    /// </summary>
    public bool CheckAndComplete(AchievementData achievement, GameStageDataPlayer_Statistics statistics)
    {
        if (!achievement.ValidateConditions(statistics.Get) || !CompletedAchievements.Add(achievement.guid))
            return false;
        OnAchievementCompleted?.Invoke(achievement);
        return true;
    }

    /// <summary>Those that this call has completed.</summary>
    public List<AchievementData> CheckAllAchievements(
        IEnumerable<AchievementData> allAchievements, GameStageDataPlayer_Statistics statistics) =>
        [.. allAchievements.Where(achievement => CheckAndComplete(achievement, statistics))];

    /// <summary>Tells what the reward is, once; the caller hands it out.</summary>
    public bool ClaimReward(AchievementData achievement, out Dictionary<EItemType, int> itemRewards, out List<StageObjectData> rewardData)
    {
        (itemRewards, rewardData) = ([], []);
        if (!IsCompleted(achievement.guid) || !ClaimedRewards.Add(achievement.guid))
            return false;
        (itemRewards, rewardData) = (new(achievement.ItemRewards), achievement.ObjectRewards);
        OnRewardClaimed?.Invoke(achievement);
        return true;
    }

    public List<AchievementData> GetUnclaimedAchievements(IEnumerable<AchievementData> allAchievements) =>
        [.. allAchievements.Where(achievement => IsCompleted(achievement.guid) && !IsRewardClaimed(achievement.guid))];

    /// <summary>Counts the seconds for which the finished farm stands without a slime: no other counter can tell.</summary>
    public void OnTickSec_ForSlowUpdate(GameStageData parent, float delta)
    {
        if (!IsCompleted(SilentFarm) && !IsRewardClaimed(SilentFarm) && parent.Actors.ActiveSlimeCount == 0
            && parent.Props.GetBuildingHighestLevel(EBuildingType.FarmHouse) == SilentFarmLevel)
            parent.Player.Context.Statistics.Add(EStatisticsType.SilentFarmLv5, 1);
    }
}
