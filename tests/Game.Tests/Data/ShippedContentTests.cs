using SlimeFarm.ContentBuilder;

namespace SlimeFarm.Game.Tests;

/// <summary>The content that players get.</summary>
public sealed class ShippedContentTests : IDisposable
{
    readonly string _output = Directory.CreateTempSubdirectory().FullName;

    [Fact]
    public void It_is_baked_without_a_fault_and_read_back_as_it_was()
    {
        Assert.Empty(RecordBaker.Bake(Repository.Find("content"), _output, spriteKeys: null));

        var data = new MasterData(GameDatabase.Load(Path.Combine(_output, "data", "records.bin")));

        Assert.Equal(5, data.DefaultBuildingEnv.SlimeLimitByFarmLevel.Count);
        Assert.True(data.PropData.TryGetBuildingData(EBuildingType.FarmHouse, 4, out var house));
        Assert.True(data.PropData.TryGetBuildingData(EBuildingType.FarmHouse, 5, out var palace));
        Assert.Same(palace, house.BuildingDataOfNextLevel);
    }

    public void Dispose() => Directory.Delete(_output, recursive: true);
}
