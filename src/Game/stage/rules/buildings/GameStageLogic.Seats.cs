namespace SlimeFarm;

/// <summary>Slimes sit down on benches, play on playgrounds, and come down again.</summary>
public sealed partial class GameStageLogic
{
    const string SeatLock = "Seat";
    const float SeatedSize = 0.9f;
    const float SeatHop = 0.2f, HopOnSeconds = 0.5f, HopOffSeconds = 0.3f;

    /// <summary>How far from the middle of its seat a slime lands.</summary>
    const float LandingReach = 0.2f;

    /// <summary>Seats a slime, or puts it back at once on the seat that it has; false when somebody else sits there.</summary>
    public bool TryUseLogBench(int slimeInstanceId, StagePropBuilding? building)
    {
        if (building?.Get<StagePropBuilding_LogBench>() is not { } bench
            || TakeSeat(Data.Contents.Context.LogBenchController, slimeInstanceId, building, out var isBack) is not { } slime)
            return false;
        var place = slime.RootTransform.ToLocal(bench.SeatPosition.Position);
        if (isBack)
        {
            slime.Transform.LocalScale = new Vector2(SeatedSize);
            slime.SetLocalPosition(place);
            Settle(slime, EBehaviorType.Sleep);
            return true;
        }
        HopTo(slime, place, HopOnSeconds, SeatedSize).OnComplete(() => Settle(slime, EBehaviorType.Sleep));
        return true;
    }

    public bool TryTakeOffLogBench(int slimeInstanceId, StagePropBuilding? building) =>
        TryTakeOff(Data.Contents.Context.LogBenchController, slimeInstanceId, building);

    /// <summary>Lets a slime play, or play on for the rest of its time; false when somebody else does.</summary>
    public bool TryUsePlayground(int slimeInstanceId, StagePropBuilding? building)
    {
        if (building?.Get<StagePropBuilding_Playground>() is not { } playground
            || TakeSeat(Data.Contents.Context.PlaygroundController, slimeInstanceId, building, out _) is not { } slime)
            return false;
        EndPlay(slimeInstanceId);
        var play = _playgroundAnimTokens[slimeInstanceId] = CancellationTokenSource.CreateLinkedTokenSource(StageToken);
        PlayOnSeats(slime, playground, play.Token).Forget("Letting a slime play on a playground");
        return true;
    }

    public bool TryTakeOffPlayground(int slimeInstanceId, StagePropBuilding? building) =>
        TryTakeOff(Data.Contents.Context.PlaygroundController, slimeInstanceId, building);

    /// <summary>A slime that is needed elsewhere hops off its seat; false when it has none.</summary>
    public bool TryTakeOffAnySeat(StageActor_Slime slime)
    {
        if (GiveSeatBack(slime.InstanceID) is not { } building)
            return false;
        HopOff(slime, building);
        return true;
    }

    /// <summary>None when the slime is not there or the seat is taken.</summary>
    StageActor_Slime? TakeSeat<T>(Data_BuildingSeatControllerBase<T> seats, int slimeId, StagePropBuilding building, out bool isBack)
        where T : Data_BuildingSeat, new()
    {
        var seat = seats.GetOrAddInstanceData(building.InstanceID);
        isBack = seat?.SlimeId == slimeId;
        if (seat == null || !building.IsInstalled || !(isBack || seat.SlimeId == 0)
            || Data.Actors.Get(slimeId) is not StageActor_Slime slime)
            return null;
        seats.SetSeatUser(building.InstanceID, slimeId);
        Tween.Kill(slime.Transform);
        slime.TakeOver(SeatLock);
        slime.TryReserve(building);
        slime.Perch = building;
        return slime;
    }

    bool TryTakeOff<T>(Data_BuildingSeatControllerBase<T> seats, int slimeId, StagePropBuilding? building)
        where T : Data_BuildingSeat, new()
    {
        if (building == null || slimeId == 0 || seats.GetInstanceData(building.InstanceID)?.SlimeId != slimeId)
            return false;
        GiveSeatBack(slimeId);
        if (Data.Actors.Get(slimeId) is StageActor_Slime slime) // it may have been sold on its seat
            HopOff(slime, building);
        return true;
    }

    /// <summary>Frees the seat that somebody has, and tells in which building it was.</summary>
    StagePropBuilding? GiveSeatBack(int slimeId)
    {
        EndPlay(slimeId);
        return Free(Data.Contents.Context.LogBenchController) ?? Free(Data.Contents.Context.PlaygroundController);

        StagePropBuilding? Free<T>(Data_BuildingSeatControllerBase<T> seats) where T : Data_BuildingSeat, new()
        {
            var id = seats.DataInstanceDic.FirstOrDefault(seat => seat.Value.SlimeId == slimeId).Key;
            seats.ClearSeat(id);
            if (!Data.Props.TryGet(id, out var building))
                return null;
            building.ClearReserve();
            Data.Actors.Get(slimeId)?.ClearReserveSafe(building);
            return building;
        }
    }

    /// <summary>It sits, and does nothing else.</summary>
    static void Settle(StageActor_Slime slime, EBehaviorType pose)
    {
        slime.Viewer.SetSortingGroupOnly(StageObjectSortingGroup.Actor);
        slime.FSMBehavior.Enter(pose);
    }

    static void HopOff(StageActor_Slime slime, StagePropBuilding building)
    {
        Tween.Kill(slime.Transform);
        slime.FSMBehavior.Enter(EBehaviorType.Idle);
        var place = slime.GetGroundBelow() with { X = building.GetLocalPosition().OffsetX(-LandingReach, LandingReach).X };
        HopTo(slime, place, HopOffSeconds, 1).OnEnd(() => GetUp(slime));
    }

    /// <summary>It is on the ground again. Whoever has taken the slime over meanwhile keeps it.</summary>
    static void GetUp(StageActor_Slime slime)
    {
        if (!slime.IsAlive())
            return;
        slime.Perch = null;
        if (slime.LetGo(SeatLock))
            slime.Viewer.SetSortingGroupOnly(StageObjectSortingGroup.Actor);
    }

    static Tween HopTo(StageActor_Slime slime, Vector2 place, float seconds, float size)
    {
        slime.Viewer.LookAtForLocalPosition(place);
        Tween.Scale(slime.Transform, size, HopOnSeconds);
        return Tween.Jump(slime.Transform, place, SeatHop, seconds);
    }
}
