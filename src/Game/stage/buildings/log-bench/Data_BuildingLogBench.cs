namespace SlimeFarm;

/// <summary>A bench and who dozes on it.</summary>
public sealed class Data_BuildingLogBench : Data_BuildingSeat;

/// <summary>Keeps the benches. Nobody stays on one through a load.</summary>
public sealed class Data_BuildingLogBenchController : Data_BuildingSeatControllerBase<Data_BuildingLogBench>
{
    public override void AfterLoadToFile()
    {
        var stage = _gameStageContext!;
        foreach (var (id, bench) in DataInstanceDic.Snapshot())
        {
            if (!stage.Data.Props.TryGet(id, out var building) || !stage.Logic.TryTakeOffLogBench(bench.SlimeId, building))
                ClearSeat(id);
        }
    }
}
