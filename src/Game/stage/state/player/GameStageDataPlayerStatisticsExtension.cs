using static SlimeFarm.EStatisticsType;

namespace SlimeFarm;

/// <summary>Counts what happens on the farm: each line names an event and its counter.</summary>
public static class GameStageDataPlayerStatisticsExtension
{
    /// <summary>The counter is called seconds but holds milliseconds, and so do the saves.</summary>
    public static void AddPlayTime(this GameStageDataPlayer_Statistics stats, float deltaTime) =>
        stats.Add(TotalPlayTimeSeconds, (long)(deltaTime * 1000));

    public static void IncrementGameStart(this GameStageDataPlayer_Statistics stats) => stats.Add(GameStartCount, 1);

    public static void AddSlimesBuy(this GameStageDataPlayer_Statistics stats, int count) => stats.Add(SlimesBuy, count);

    public static void AddSlimesSell(this GameStageDataPlayer_Statistics stats, int count) => stats.Add(SlimesSell, count);

    public static void AddSlimesCaptured(this GameStageDataPlayer_Statistics stats, int count) => stats.Add(SlimesCaptured, count);

    public static void AddSlimesCapturedByTrap(this GameStageDataPlayer_Statistics stats, int count) =>
        stats.Add(SlimesCapturedByTrap, count);

    public static void AddSlimesFed(this GameStageDataPlayer_Statistics stats, int count) => stats.Add(SlimesFed, count);

    public static void AddSlimesPetted(this GameStageDataPlayer_Statistics stats, int count) => stats.Add(SlimesPetted, count);

    public static void AddSlimeEvolved(this GameStageDataPlayer_Statistics stats, int count) => stats.Add(SlimesEvolved, count);

    public static void AddSlimeFusion(this GameStageDataPlayer_Statistics stats, int count) => stats.Add(SlimesFusion, count);

    public static void AddCropsPlanted(this GameStageDataPlayer_Statistics stats, int count) => stats.Add(CropsPlanted, count);

    public static void AddCropsHarvested(this GameStageDataPlayer_Statistics stats, int count) => stats.Add(CropsHarvested, count);

    public static void AddCropsWatered(this GameStageDataPlayer_Statistics stats, int count) => stats.Add(CropsWatered, count);

    public static void AddBuildingsReinstall(this GameStageDataPlayer_Statistics stats, int count) => stats.Add(BuildingsReinstall, count);

    public static void AddBuildingsBuy(this GameStageDataPlayer_Statistics stats, int count) => stats.Add(BuildingsBuy, count);

    public static void AddBuildingsPlaced(this GameStageDataPlayer_Statistics stats, int count) => stats.Add(BuildingsPlaced, count);

    public static void AddFarmHouseUpgraded(this GameStageDataPlayer_Statistics stats, int count) => stats.Add(FarmHouseUpgraded, count);

    public static void AddItemsSpendGem(this GameStageDataPlayer_Statistics stats, int count) => stats.Add(ItemsSpendGem, count);

    public static void AddItemsGetGem(this GameStageDataPlayer_Statistics stats, int count) => stats.Add(ItemsGetGem, count);

    public static void AddItemsGetFood(this GameStageDataPlayer_Statistics stats, int count) => stats.Add(ItemsGetFood, count);

    public static void AddItemsGetCrop(this GameStageDataPlayer_Statistics stats, int count) => stats.Add(ItemsGetCrop, count);

    public static void AddItemsSoldFood(this GameStageDataPlayer_Statistics stats, int count) => stats.Add(ItemsSoldFood, count);

    public static void AddItemsCookingComplete(this GameStageDataPlayer_Statistics stats, int count) =>
        stats.Add(ItemsCookingComplete, count);

    public static void AddItemsCookingBonus(this GameStageDataPlayer_Statistics stats, int count) => stats.Add(ItemsCookingBonus, count);

    public static void AddItemsCookingSold(this GameStageDataPlayer_Statistics stats, int count) => stats.Add(ItemsCookingSold, count);

    public static void AddSlimesLeaved(this GameStageDataPlayer_Statistics stats, int count) => stats.Add(SlimesLeaved, count);

    public static void AddDecoBuy(this GameStageDataPlayer_Statistics stats, int count) => stats.Add(DecoBuy, count);

    public static void AddDecoPlaced(this GameStageDataPlayer_Statistics stats, int count) => stats.Add(DecoPlaced, count);

    public static void AddDecoRemoved(this GameStageDataPlayer_Statistics stats, int count) => stats.Add(DecoRemoved, count);

    public static void AddSlimeMutationCount(this GameStageDataPlayer_Statistics stats, int count) => stats.Add(SlimeMutationCount, count);

    public static void AddSlimesRecall(this GameStageDataPlayer_Statistics stats, int count) => stats.Add(SlimesRecall, count);

    public static void AddCanNotBuildThere(this GameStageDataPlayer_Statistics stats, int count) => stats.Add(CanNotBuildThere, count);

    public static void SetMaxGemOwned(this GameStageDataPlayer_Statistics stats, int count) => stats.Set(MaxGemOwned, count);

    public static void SetTotalResearchProgress(this GameStageDataPlayer_Statistics stats, int percent) =>
        stats.Set(TotalResearchProgress, percent);

    /// <summary>Only a new record counts.</summary>
    public static void SetMaxActiveSlimeCount(this GameStageDataPlayer_Statistics stats, int count)
    {
        if (count > stats.Get(MaxActiveSlimeCount))
            stats.Set(MaxActiveSlimeCount, count);
    }

    /// <summary>Counts a slime by its stars and by its rarity.</summary>
    public static void AddSlimesCapturedStarGrade(this GameStageDataPlayer_Statistics stats, int starGrade, ERarity rarity, int count)
    {
        if (starGrade is < 1 or > 5)
            throw new ArgumentOutOfRangeException(nameof(starGrade), "Star grade must be between 1 and 5.");
        stats.Add(SlimesCapturedStarGrade1 + starGrade - 1, count);
        if (rarity is < ERarity.Common or > ERarity.Mythic)
            throw new ArgumentOutOfRangeException(nameof(rarity), "rarity must be between common and mythic");
        stats.Add(SlimesRarityCommonCaptured + (int)rarity, count);
    }
}
