namespace SlimeFarm;

/// <summary>A fountain and who bathes in it. Nobody stays in it through a load.</summary>
public sealed class Data_BuildingFountain : Data_BuildingAmbient
{
    [NotSaved]
    public List<StageActorBase> SeatedActors { get; } = [];

    /// <summary>A save tells how many were bathing; a load sends them out.</summary>
    public int SlimeCountInPool { get; set; }

    /// <summary>False when the pool is full.</summary>
    public bool Seat(StageActorBase actor)
    {
        if (SlimeCountInPool >= Data_BuildingFountainConst.MaxSeatCount)
            return false;
        SeatedActors.Add(actor);
        SlimeCountInPool = SeatedActors.Count;
        return true;
    }

    public bool Unseat(StageActorBase actor)
    {
        var wasSeated = SeatedActors.Remove(actor);
        SlimeCountInPool = SeatedActors.Count;
        return wasSeated;
    }

    public void ClearSeat()
    {
        SeatedActors.Clear();
        SlimeCountInPool = 0;
    }
}

/// <summary>What is the same for all fountains.</summary>
public static class Data_BuildingFountainConst
{
    public const int MaxSeatCount = 3;
}

/// <summary>Keeps the fountains. Their time only passes while somebody bathes, and they do good to the bathers alone.</summary>
public sealed class Data_BuildingFountainController()
    : Data_BuildingAmbientControllerBase<Data_BuildingFountain>("Fountain", EBehaviorType.UseFountain)
{
    public bool IsSeatable(int instanceId) => GetOrAddInstanceData(instanceId) is { } data && IsSeatable(data);

    public static bool IsSeatable(Data_BuildingFountain data) => data.SlimeCountInPool < Data_BuildingFountainConst.MaxSeatCount;

    public override void AfterLoadToFile()
    {
        foreach (var fountain in DataInstanceDic.Values)
            fountain.ClearSeat();
        base.AfterLoadToFile();
    }

    protected override void Live(int instanceId, Data_BuildingFountain data, BuffData buff, float deltaTime)
    {
        if (data.SlimeCountInPool > 0)
            base.Live(instanceId, data, buff, deltaTime);
    }

    protected override void Apply(int instanceId, Data_BuildingFountain data, BuffData buff) =>
        _gameStageContext!.Logic.ApplyBuffToNearbySlimes(instanceId, buff, data.SeatedActors, Remember);
}
