using static SlimeFarm.EStatisticsType;

namespace SlimeFarm;

/// <summary>Help for a player who is stuck at certain minutes of his first hour: a slime, a shower of gems, a better catch.</summary>
public sealed partial class GameStageLogic
{
    const int EnoughFirstSlimes = 3, LastShowerGems = 3500;
    const float GiftedSlimeReach = 2;

    /// <summary>Gives the help that belongs to a minute of play; most minutes have none.</summary>
    public void ExecutePlayTimeIntervention(int timePoint, GameStageDataPlayer_Statistics stat)
    {
        switch (timePoint)
        {
            case 3 or 5 or 7:
                Intervention_5Minutes().Forget("Helping with a slime");
                break;
            case 10:
                ShowerGems(static own => (int)(own * 1.25));
                break;
            case 12 or 15 or 20:
                CreateWildSlimesNearPlayer(2);
                break;
            case 25:
                HelpWithHouseOrCatch(stat, static own => (int)(own * 1.5), highestGrade: 2);
                break;
            case 35 or 45:
                HelpWithHouseOrCatch(stat, static own => own * 2, highestGrade: 3);
                break;
            case 60:
                HelpWithHouseOrCatch(stat, static _ => LastShowerGems, highestGrade: 4);
                break;
        }
    }

    /// <summary>
    /// Looks whether the player has come to such a minute, and is stuck there. Nothing in the game calls it: beginners get on without help.
    /// </summary>
    internal void CheckPlayTimeIntervention()
    {
        if (!Player.Tutorial.IsCompleteAll())
            return;
        var stat = Player.Statistics;
        var timePoint = Player.PlayTimeChecker.CheckInterventionNeeded(stat.Get(TotalPlayTimeSeconds), stat, Player.Inventory);
        if (timePoint >= 1)
            ExecutePlayTimeIntervention(timePoint, stat);
    }

    /// <summary>A rare slime of one star comes to the house of a farm that is nearly empty.</summary>
    async Task Intervention_5Minutes()
    {
        if (GetSlimesOnStage().Count >= EnoughFirstSlimes || !IsTakingNewActiveSlimeAvailable())
            return;
        var kinds = Data.MasterData.ActorData.SlimeDataList.Where(static kind => kind is { StarGrade: 1, ShouldPersist: true }).ToArray();
        if (kinds.RandomElement() is not { } gift || Presenter.GetFarmHouse() is not { } house)
            return;
        var place = house.GetLocalPosition().OffsetX(-GiftedSlimeReach, GiftedSlimeReach);
        if (await TrySpawnSlime(gift, ERarity.Rare, place, new(Unseen), npcPortraiteType: UINpcPortraitImage.EType.Normal) is not { } slime)
            return;
        Effect.SlimeSpawnEffect(slime, gift.StarGrade);
        CountCaptured(gift, ERarity.Rare);
    }

    /// <summary>Gems until the farm house has grown. Then a wild slime: of two stars, and one more for each such catch so far.</summary>
    void HelpWithHouseOrCatch(GameStageDataPlayer_Statistics stat, Func<int, int> shower, int highestGrade)
    {
        var grade = 2 + stat.GetInt(SlimesCapturedStarGrade2);
        if (stat.Get(FarmHouseUpgraded) < 1)
            ShowerGems(shower);
        else if (grade <= highestGrade)
            CreateWildSlimesNearPlayer(grade);
    }

    /// <summary>Every slime drops gems, reckoned from those that it has, and loses only some of its own for that.</summary>
    void ShowerGems(Func<int, int> shower)
    {
        foreach (var slime in GetSlimesOnStage())
        {
            var own = slime.Inventory.GetItemCount(EItemType.Gem);
            DropGems(shower(own), slime.GetGroundBelow());
            slime.Inventory.SetItemCount(EItemType.Gem, own - (int)(Rng.Shared.Value * own));
        }
    }
}
