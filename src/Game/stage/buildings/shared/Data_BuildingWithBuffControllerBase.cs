namespace SlimeFarm;

/// <summary>Gives each new building of a kind the buff with the kind's title, and lets time pass for all that stand.</summary>
public abstract class Data_BuildingWithBuffControllerBase<T>(string title) : Data_BuildingControllerBase<T>, IGivesBuff
    where T : Data_BuildingWithBuff, new()
{
    string IGivesBuff.BuffTitle => title;

    public override void OnTickSec_ForSlowUpdate(float deltaTime)
    {
        if (CurrentStage == null)
            return;
        foreach (var (id, data) in DataInstanceDic.Snapshot())
        {
            if (IsAway(id) || FindBuff(data) is not { IsAutoApply: true } buff)
                continue;
            Live(id, data, buff, deltaTime);
            TellBuffUpdated(data);
        }
    }

    /// <summary>A building without a buff looks for it again.</summary>
    public override void AfterLoadToFile()
    {
        foreach (var (id, data) in DataInstanceDic)
        {
            if (data.BuffDataGuid.Length == 0)
                OnNewInstanceGenerated(id, data);
        }
    }

    protected override void OnNewInstanceGenerated(int instanceId, T newInstance)
    {
        newInstance.CachedBuffData = MasterData.BuffDataList.FirstOrDefault(buff => buff.title == title);
        newInstance.BuffDataGuid = newInstance.CachedBuffData?.guid ?? "";
        if (newInstance.CachedBuffData == null)
            Log.Error($"There is no buff '{title}' in BuffData: its building does nothing.");
    }

    /// <summary>A game second passes for one building.</summary>
    protected abstract void Live(int instanceId, T data, BuffData buff, float deltaTime);

    BuffData? FindBuff(T data) =>
        data.CachedBuffData ??= MasterData.TryGetDataByGuid<BuffData>(data.BuffDataGuid, out var buff) ? buff : null;
}
