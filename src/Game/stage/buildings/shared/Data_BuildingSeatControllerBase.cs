namespace SlimeFarm;

/// <summary>Gives seats to slimes and counts down their time. Whoever shows the building takes them off again.</summary>
public abstract class Data_BuildingSeatControllerBase<T> : Data_BuildingControllerBase<T> where T : Data_BuildingSeat, new()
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
        foreach (var (id, seat) in DataInstanceDic.Snapshot())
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
