using SlimeFarm.ContentBuilder;

namespace SlimeFarm.Game.Tests;

/// <summary>The content that players get.</summary>
public sealed class ShippedContentTests : IDisposable
{
    readonly string _output = Directory.CreateTempSubdirectory().FullName;

    [Fact]
    public void ItIsBakedWithoutAFaultAndReadBackAsItWas()
    {
        Assert.Empty(RecordBaker.Bake(Repository.Find("content"), _output, spriteKeys: null));

        var data = new MasterData(GameDatabase.Load(Path.Combine(_output, "data", "records.bin")));

        Assert.Equal(5, data.DefaultBuildingEnv.SlimeLimitByFarmLevel.Count);
        Assert.True(data.PropData.TryGetBuildingData(EBuildingType.FarmHouse, 4, out var house));
        Assert.True(data.PropData.TryGetBuildingData(EBuildingType.FarmHouse, 5, out var palace));
        Assert.Same(palace, house.BuildingDataOfNextLevel);
    }

    /// <summary>Only a finished meal brings evolution closer, and a sated slime leaves the rest.</summary>
    [Fact]
    public void EveryFoodFitsIntoASlimeThatHasComeToEat()
    {
        RecordBaker.Bake(Repository.Find("content"), _output, spriteKeys: null);
        var records = GameDatabase.Load(Path.Combine(_output, "data", "records.bin"));

        var fullest = records.GetDataList<AIPlan>()
            .Where(static plan => plan.targetEBehavior is EBehaviorType.Eat or EBehaviorType.VisitToRestaurantForEat)
            .SelectMany(static plan => plan.conditionList)
            .Where(static condition => condition.conditionType == ConditionType.Fullness)
            .Max(static condition => condition.thresholdValue);

        var room = 100 * StageActorInteraction.Sated - fullest;
        Assert.Empty(records.GetDataList<FoodData>().Where(food => food.nutrition >= room).Select(static food => food.name));
    }

    public void Dispose() => Directory.Delete(_output, recursive: true);
}
