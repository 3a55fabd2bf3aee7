using static SlimeFarm.EStatisticsType;

namespace SlimeFarm;

/// <summary>Looks at certain minutes of play whether the player is stuck; each minute is looked at once in a farm's life.</summary>
public sealed class GameStageDataPlayer_PlayTimeInterventionChecker
{
    const int GemsForFarmHouse = 5000;

    static readonly int[] TimePoints = [3, 5, 7, 10, 12, 15, 20, 25, 35, 45, 60];

    public HashSet<int> CheckedTimePoints { get; set; } = [];

    /// <summary>The minute at which the player needs help; -1 when he does well. The time is in milliseconds, as it is counted.</summary>
    public int CheckInterventionNeeded(
        long currentPlayTimeSeconds, GameStageDataPlayer_Statistics statistics, GameStageDataPlayer_Inventory contextInventory)
    {
        var minutes = (int)(currentPlayTimeSeconds / 1000f / 60);
        foreach (var timePoint in TimePoints)
        {
            if (timePoint <= minutes && CheckedTimePoints.Add(timePoint) && ShouldIntervene(timePoint, statistics, contextInventory))
                return timePoint;
        }
        return -1;
    }

    public bool ShouldIntervene(int timePoint, GameStageDataPlayer_Statistics statistics, GameStageDataPlayer_Inventory inventory)
    {
        var hasFewTwoStars = statistics.Get(SlimesCapturedStarGrade2) < 2;
        return timePoint switch
        {
            3 or 5 or 7 => statistics.Get(SlimesCaptured) < 2,
            10 => statistics.Get(CropsPlanted) < 5,
            12 or 15 or 20 => hasFewTwoStars || statistics.Get(BuildingsBuy) <= 1,
            25 or 35 or 45 or 60 =>
                hasFewTwoStars || (statistics.Get(FarmHouseUpgraded) <= 0 && inventory.GetItemCount(EItemType.Gem) < GemsForFarmHouse),
            _ => false,
        };
    }

    public void ResetSessionChecks() => CheckedTimePoints.Clear();
}
