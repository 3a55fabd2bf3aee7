namespace SlimeFarm;

/// <summary>Gives seats to slimes and counts down their time. Whoever shows the building takes them off again.</summary>
public abstract class Data_BuildingSeatControllerBase<T> : Data_BuildingBuffControllerBase<T> where T : Data_BuildingSeat, new()
{
    const float SeatSeconds = 10;

    /// <summary>A taken seat stays with who has it.</summary>
    public void SetSeatUser(int dataInstanceId, int slimeInstanceId)
    {
        if (IsEmpty(dataInstanceId))
            Change(dataInstanceId, slimeInstanceId, SeatSeconds);
    }

    public void ClearSeat(int dataInstanceId) => Change(dataInstanceId, 0, 0);

    public bool IsEmpty(int instanceId) => GetInstanceData(instanceId) is { SlimeId: 0 };

    public override void OnTickSec_ForSlowUpdate(float deltaTime)
    {
        if (CurrentStage == null)
            return;
        foreach (var (id, seat) in DataInstanceDic.ToArray())
        {
            if (seat.SlimeId == 0 || IsAway(id))
                continue;
            var before = seat.SlimeElapsedTime;
            seat.SlimeElapsedTime -= deltaTime;
            var isOver = before > 0 && seat.SlimeElapsedTime < 0;
            TellBuffUpdated(seat);
            if (isOver)
                TellBuffed(seat);
        }
    }

    void Change(int dataInstanceId, int slimeId, float seconds)
    {
        if (GetInstanceData(dataInstanceId) is not { } seat)
            return;
        (seat.SlimeId, seat.SlimeElapsedTime) = (slimeId, seconds);
        TellBuffUpdated(seat);
    }
}

public sealed class Data_BuildingPlaygroundController : Data_BuildingSeatControllerBase<Data_BuildingPlayground>;

public sealed class Data_BuildingLogBenchController : Data_BuildingSeatControllerBase<Data_BuildingLogBench>
{
    /// <summary>Nobody stays on a bench through a load.</summary>
    public override void AfterLoadToFile()
    {
        foreach (var (id, bench) in DataInstanceDic.ToArray())
        {
            if (!_gameStageContext!.Data.Props.TryGet(id, out var building) || !_gameStageContext.Logic.TryTakeOffLogBench(bench.SlimeId, building))
                ClearSeat(id);
        }
    }
}
