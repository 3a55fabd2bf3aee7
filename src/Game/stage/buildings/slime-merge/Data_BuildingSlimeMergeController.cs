using System.Diagnostics.CodeAnalysis;
using static SlimeFarm.Data_BuildingSlimeMerge;

namespace SlimeFarm;

/// <summary>Calls two slimes to a merge machine, lets it make one of them, and keeps that until the player takes it.</summary>
public sealed partial class Data_BuildingSlimeMergeController : Data_BuildingControllerBase<Data_BuildingSlimeMerge>
{
    const float ShowSeconds = 7;

    /// <summary>A machine has gone on to another state.</summary>
    public event Action<Data_BuildingSlimeMerge>? OnStageChanged;

    /// <summary>Sends both slimes to a machine; false when it has others.</summary>
    public bool StartMerge(StageActor_Slime targetLeft, StageActor_Slime targetRight, int instanceId, string guid, ERarity rarity)
    {
        if (GetInstanceData(instanceId) is not { State: ESlimeMergeState.None } data)
            return false;
        (data.ResultSlimeGuid, data.ResultRarity) = (guid, rarity);
        (data.LeftSlimeId, data.RightSlimeId) = (targetLeft.InstanceID, targetRight.InstanceID);
        CallSlimes(data, targetLeft, targetRight);
        OnStageChanged?.Invoke(data);
        return true;
    }

    /// <summary>The player takes the new slime out.</summary>
    public void ClaimReward(int instanceId)
    {
        if (GetInstanceData(instanceId) is not { State: ESlimeMergeState.MergeCompleted } data)
            return;
        _gameStageContext!.Logic.TrySlimeMerge(data.ResultSlimeGuid, data.ResultRarity).Forget("Taking a slime out of the merge machine");
        data.Clear();
        OnStageChanged?.Invoke(data);
    }

    public override void OnTickSec_ForSlowUpdate(float deltaTime)
    {
        if (CurrentStage == null)
            return;
        foreach (var (id, data) in DataInstanceDic.Snapshot())
        {
            if (data.State == ESlimeMergeState.Ready)
                AwaitSlimes(id, data);
            else if (data.State == ESlimeMergeState.InMergeProgress)
                Merge(data, deltaTime);
        }
    }

    /// <summary>A merge that is paid for begins again, also when its show was cut off.</summary>
    public override void AfterLoadToFile()
    {
        foreach (var data in DataInstanceDic.Values)
        {
            if (data.State is ESlimeMergeState.Ready or ESlimeMergeState.InMergeProgress && TryGetSlimes(data, out var left, out var right))
                CallSlimes(data, left, right);
            else if (data.State != ESlimeMergeState.MergeCompleted)
                Drop(data);
            OnStageChanged?.Invoke(data);
        }
    }

    void CallSlimes(Data_BuildingSlimeMerge data, StageActor_Slime left, StageActor_Slime right)
    {
        (data.State, data.LeftSlimeReady, data.RightSlimeReady) = (ESlimeMergeState.Ready, false, false);
        data.RemainTimeToMerge = ShowSeconds;
        StartMergeSlimeCommand(data, left);
        StartMergeSlimeCommand(data, right);
    }

    void AwaitSlimes(int instanceId, Data_BuildingSlimeMerge data)
    {
        if (!TryGetSlimes(data, out var left, out var right))
        {
            Abandon(data);
            return;
        }
        if (!data.LeftSlimeReady || !data.RightSlimeReady || !_gameStageContext!.Data.Props.TryGet(instanceId, out var machine))
            return;
        data.State = ESlimeMergeState.InMergeProgress;
        ShowMergeActorProcess(machine, data, left, right).Forget("Showing a merge");
        OnStageChanged?.Invoke(data);
    }

    void Merge(Data_BuildingSlimeMerge data, float deltaTime)
    {
        data.RemainTimeToMerge -= deltaTime;
        if (data.RemainTimeToMerge > 0)
            return;
        if (!TryGetSlimes(data, out var left, out var right))
        {
            Abandon(data);
            return;
        }
        foreach (var slime in (ReadOnlySpan<StageActor_Slime>)[left, right])
        {
            slime.DropGems(); // the merge has its price already
            slime.Despawn();
        }
        data.State = ESlimeMergeState.MergeCompleted;
        OnStageChanged?.Invoke(data);
    }

    /// <summary>A slime was sold or has left meanwhile: nothing comes of it.</summary>
    void Abandon(Data_BuildingSlimeMerge data)
    {
        Drop(data);
        OnStageChanged?.Invoke(data);
    }

    void Drop(Data_BuildingSlimeMerge data)
    {
        foreach (var id in (ReadOnlySpan<int>)[data.LeftSlimeId, data.RightSlimeId])
        {
            if (FindSlime(id) is { } slime)
                Release(slime);
        }
        data.Clear();
    }

    bool TryGetSlimes(
        Data_BuildingSlimeMerge data, [NotNullWhen(true)] out StageActor_Slime? left, [NotNullWhen(true)] out StageActor_Slime? right)
    {
        (left, right) = (FindSlime(data.LeftSlimeId), FindSlime(data.RightSlimeId));
        return left != null && right != null;
    }

    StageActor_Slime? FindSlime(int id) =>
        _gameStageContext!.Data.Actors.Get(id) is StageActor_Slime { IsValid: true, Hold: not EHold.Going } slime ? slime : null;
}
