namespace SlimeFarm;

/// <summary>Keeps the slimes that have left by their ids; when there are too many, the farm forgets who left first.</summary>
public sealed class Data_ContentSlimeLeavedController : Data_ContentControllerBase<Data_ContentSlimeLeaved>
{
    const int SmallestMaxCount = 100;

    public int MaxCount { get; set; } = SmallestMaxCount;

    public void Insert(StageActor_Slime slime, int price, long time)
    {
        if (GetOrAddInstanceData(slime.InstanceID) is not { } left)
            return;
        left.SlimeDataGuid = slime.SlimeData.guid;
        left.RestoreData = new StageActorRestoreData();
        slime.GetDataForRestore(left.RestoreData);
        (left.Price, left.Time) = (price, time);
        if (DataInstanceDic.Count > MaxCount)
            Remove(GetOldestInstanceId());
    }

    /// <summary>-1 when nobody has left.</summary>
    public int GetOldestInstanceId() =>
        DataInstanceDic.Count > 0 ? DataInstanceDic.MinBy(static left => left.Value.Time).Key : -1;

    public override void AfterLoadToFile() => MaxCount = Math.Max(MaxCount, SmallestMaxCount);

    /// <summary><see cref="Insert"/> fills the record.</summary>
    protected override void OnNewInstanceGenerated(int instanceId, Data_ContentSlimeLeaved newInstance) { }
}
