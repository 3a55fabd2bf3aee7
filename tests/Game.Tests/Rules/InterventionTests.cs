using static SlimeFarm.EStatisticsType;

namespace SlimeFarm.Game.Tests.Rules;

/// <summary>Help for a player who is stuck.</summary>
[Collection("Loop")]
public sealed class InterventionTests
{
    readonly PlayedFarm _farm = new();

    IEnumerable<StageActor_Slime> Slimes => _farm.Stage.Data.Actors.Slimes;

    [Theory]
    [InlineData(8, 0, 0)]
    [InlineData(10, 1, 12)]
    [InlineData(25, 0, 15)]
    [InlineData(25, 1, 0)] // the house has grown already
    [InlineData(45, 0, 20)]
    [InlineData(60, 0, 3500)]
    public void GemsRainOnlyFromSlimesThatCanBeSeen(int minute, int upgrades, int gems)
    {
        var hidden = _farm.AddSlime();
        var seen = Assert.Single(Slimes, slime => slime != hidden);
        using var loop = FrameLoop.Enter();
        hidden.Context.BungalowInstanceId = 1;
        seen.Inventory.SetItemCount(EItemType.Gem, 10);
        hidden.Inventory.SetItemCount(EItemType.Gem, 10);
        _farm.Player.Statistics.Set(FarmHouseUpgraded, upgrades);

        _farm.Logic.ExecutePlayTimeIntervention(minute, _farm.Player.Statistics);
        PlayedFarm.Pass(0.2f);

        Assert.Equal((gems, 10), (_farm.GemPiles().Sum(), hidden.Inventory.GetItemCount(EItemType.Gem)));
    }

    [Theory]
    [InlineData(2, 5, 1)]
    [InlineData(3, 5, 0)]
    [InlineData(2, 2, 0)] // no seat is free
    public void ARareSlimeComesOnceToAFarmThatIsNearlyEmpty(int slimes, int seats, int gifts)
    {
        while (Slimes.Count() < slimes)
            _farm.AddSlime();
        using var loop = FrameLoop.Enter();
        _farm.Stage.Data.MasterData.DefaultBuildingEnv.SlimeLimitByFarmLevel[1] = seats - 1;
        _farm.Stage.Data.Contents.Context.StageGroundSize = 2; // one more seat
        _farm.Player.Statistics.Set(TotalPlayTimeSeconds, 3 * 60_000);

        _farm.Logic.CheckPlayTimeIntervention();
        _farm.Logic.CheckPlayTimeIntervention();
        PlayedFarm.Pass(1);

        Assert.Equal(gifts, Slimes.Count(static slime => slime.Context.Rarity == ERarity.Rare));
        Assert.Equal(gifts, _farm.Player.Statistics.Get(SlimesRarityRareCaptured));
    }
}
