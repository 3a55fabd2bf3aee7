using static SlimeFarm.Data_BuildingLuminarie;

namespace SlimeFarm;

/// <summary>Leads each lantern arch from one show to the next. All are glad when the lamps are ready, and after the show.</summary>
public sealed class Data_BuildingLuminarieController()
    : Data_BuildingAmbientControllerBase<Data_BuildingLuminarie>("Luminarie", EBehaviorType.UseLuminary)
{
    /// <summary>A show plays on the farm, or is about to. None plays in the store.</summary>
    public bool IsDarkWanted
    {
        get
        {
            foreach (var (instanceId, show) in DataInstanceDic)
            {
                if (show.IsDarkWanted && !IsAway(instanceId))
                    return true;
            }
            return false;
        }
    }

    /// <summary>Calls for guests, if the lamps are ready.</summary>
    public void StartEvent(int instanceId)
    {
        if (GetInstanceData(instanceId) is { EventType: EEventType.Ready } show)
            Turn(show, EEventType.WaitingForSlimes);
    }

    protected override void OnNewInstanceGenerated(int instanceId, Data_BuildingLuminarie newInstance)
    {
        base.OnNewInstanceGenerated(instanceId, newInstance);
        newInstance.EventType = EEventType.Waiting;
        newInstance.WaitForSlimeRemainTime = newInstance.WaitForSlimeRemainTimeMax = GuestSeconds;
        newInstance.ElapsedTimeMax = newInstance.CachedBuffData?.ApplyInterval ?? 0;
        newInstance.EventPlayRemainTime = newInstance.EventPlayRemainTimeMax = newInstance.CachedBuffData?.Duration ?? 0;
    }

    protected override void Live(int instanceId, Data_BuildingLuminarie data, BuffData buff, float deltaTime)
    {
        data.ElapsedTimeMax = buff.ApplyInterval;
        data.EventPlayRemainTimeMax = buff.Duration;
        data.WaitForSlimeRemainTimeMax = GuestSeconds;
        switch (data.EventType)
        {
            case EEventType.Waiting:
                base.Live(instanceId, data, buff, deltaTime);
                break;
            case EEventType.WaitingForSlimes when (data.WaitForSlimeRemainTime -= deltaTime) <= 0:
                data.WaitForSlimeRemainTime = data.WaitForSlimeRemainTimeMax;
                Turn(data, EEventType.InProgress);
                break;
            case EEventType.InProgress when (data.EventPlayRemainTime -= deltaTime) <= 0:
                data.EventPlayRemainTime = data.EventPlayRemainTimeMax;
                base.Apply(instanceId, data, buff);
                Turn(data, EEventType.Waiting);
                break;
        }
    }

    protected override void Apply(int instanceId, Data_BuildingLuminarie data, BuffData buff)
    {
        base.Apply(instanceId, data, buff);
        data.EventType = EEventType.Ready;
    }

    void Turn(Data_BuildingLuminarie show, EEventType to)
    {
        show.EventType = to;
        TellBuffed(show);
    }
}
