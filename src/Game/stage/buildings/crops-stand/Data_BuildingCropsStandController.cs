namespace SlimeFarm;

/// <summary>Lets merchants come and go at the crops stands. Each stays for a day.</summary>
public sealed class Data_BuildingCropsStandController : Data_BuildingControllerBase<Data_BuildingCropsStand>
{
    GameStageDataPlayer_InGameTime Clock => _gameStageContext!.Data.Player.Context.InGameTime;

    float RestOfDay => (1 - Clock.DayProgress01) * Clock.DayTimeSeconds;

    int FarmLevel => _gameStageContext!.Data.Props.GetBuildingHighestLevel(EBuildingType.FarmHouse);

    public override void OnTickSec_ForSlowUpdate(float deltaTime)
    {
        if (CurrentStage == null)
            return;
        foreach (var stand in DataInstanceDic.Values.Snapshot())
            stand.OnTickSec_ForSlowUpdate(deltaTime, FarmLevel);
    }

    /// <summary>A stand without any offers begins anew.</summary>
    public override void AfterLoadToFile()
    {
        foreach (var stand in DataInstanceDic.Values)
        {
            if (stand.SellingGoodsList.Count + stand.BuyingGoodsList.Count == 0)
                stand.Initialize(FarmLevel, Clock.DayTimeSeconds, Clock.DayTimeSeconds);
        }
    }

    /// <summary>The farm was left alone for a while: the merchants go on with its clock.</summary>
    public void SyncDayTime()
    {
        foreach (var stand in DataInstanceDic.Values)
            (stand.MarketOpenDuration, stand.MarketOpenDurationMax) = (RestOfDay, Clock.DayTimeSeconds);
    }

    protected override void OnNewInstanceGenerated(int instanceId, Data_BuildingCropsStand newInstance) =>
        newInstance.Initialize(FarmLevel, RestOfDay, Clock.DayTimeSeconds);
}
