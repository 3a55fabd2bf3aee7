using static SlimeFarm.Data_BuildingCampfire;

namespace SlimeFarm;

/// <summary>Lets fires burn as long as the player pays for them.</summary>
public sealed class Data_BuildingCampfireController() : Data_BuildingWithBuffControllerBase<Data_BuildingCampfire>("Campfire")
{
    const int SecondsPerBill = 10, GemsPerSecond = 10;

    /// <summary>Lights the fire, or puts it out. What has burned since the last bill is free.</summary>
    public void ToggleCampfireState(int instanceId)
    {
        if (GetInstanceData(instanceId) is { } fire)
            Turn(fire, fire.IsBurning ? ECampfireState.Inactive : ECampfireState.Active);
    }

    protected override void OnNewInstanceGenerated(int instanceId, Data_BuildingCampfire newInstance)
    {
        base.OnNewInstanceGenerated(instanceId, newInstance);
        newInstance.Set(ECampfireState.Inactive);
    }

    protected override void Live(int instanceId, Data_BuildingCampfire data, BuffData buff, float deltaTime)
    {
        if (!data.IsBurning)
            return;
        data.ActiveElapsedTime += deltaTime;
        var unpaid = (int)(data.ActiveElapsedTime - data.PaidElapsedTime);
        if (unpaid < SecondsPerBill)
            return;
        data.PaidElapsedTime += unpaid;
        var price = unpaid * GemsPerSecond;
        if (_gameStageContext!.Data.Player.Context.Inventory.ConsumeItem(EItemType.Gem, price))
            _gameStageContext.Effect.ShowGemConsumeTextWithGem(EBuildingType.Campfire, price);
        else
            Turn(data, ECampfireState.Inactive);
    }

    void Turn(Data_BuildingCampfire fire, ECampfireState state)
    {
        fire.Set(state);
        TellBuffed(fire);
    }
}
