using static SlimeFarm.Data_BuildingCampfire;

namespace SlimeFarm;

/// <summary>Lets fires burn as long as the player pays for them.</summary>
public sealed class Data_BuildingCampfireController : Data_BuildingBuffControllerBase<Data_BuildingCampfire>
{
    const string Title = "Campfire";
    const int SecondsPerBill = 10, GemsPerSecond = 10;

    /// <summary>Lights the fire, or puts it out. What has burned since the last bill is free.</summary>
    public void ToggleCampfireState(int instanceId)
    {
        if (GetInstanceData(instanceId) is { } fire)
            Turn(fire, fire.IsBurning ? ECampfireState.Inactive : ECampfireState.Active);
    }

    public override void OnTickSec_ForSlowUpdate(float deltaTime)
    {
        if (CurrentStage == null)
            return;
        foreach (var (id, fire) in DataInstanceDic.ToArray())
        {
            if (IsAway(id) || FindBuff(fire) is not { IsAutoApply: true })
                continue;
            if (fire.IsBurning)
                Burn(fire, deltaTime);
            TellBuffUpdated(fire);
        }
    }

    public override void AfterLoadToFile()
    {
        foreach (var (id, fire) in DataInstanceDic)
        {
            if (fire.BuffDataGuid.Length == 0)
                OnNewInstanceGenerated(id, fire);
        }
    }

    protected override void OnNewInstanceGenerated(int instanceId, Data_BuildingCampfire newInstance)
    {
        newInstance.Set(ECampfireState.Inactive);
        newInstance.CachedBuffData = MasterData.BuffDataList.FirstOrDefault(static buff => buff.title == Title);
        newInstance.BuffDataGuid = newInstance.CachedBuffData?.guid ?? "";
    }

    BuffData? FindBuff(Data_BuildingCampfire fire) =>
        fire.CachedBuffData ??= MasterData.TryGetDataByGuid<BuffData>(fire.BuffDataGuid, out var buff) ? buff : null;

    void Burn(Data_BuildingCampfire fire, float deltaTime)
    {
        fire.ActiveElapsedTime += deltaTime;
        var unpaid = (int)(fire.ActiveElapsedTime - fire.PaidElapsedTime);
        if (unpaid < SecondsPerBill)
            return;
        fire.PaidElapsedTime += unpaid;
        var price = unpaid * GemsPerSecond;
        if (_gameStageContext!.Data.Player.Context.Inventory.ConsumeItem(EItemType.Gem, price))
            _gameStageContext.Effect.ShowGemConsumeTextWithGem(EBuildingType.Campfire, price);
        else
            Turn(fire, ECampfireState.Inactive);
    }

    void Turn(Data_BuildingCampfire fire, ECampfireState state)
    {
        fire.Set(state);
        TellBuffed(fire);
    }
}
