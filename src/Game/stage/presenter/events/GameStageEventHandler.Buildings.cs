namespace SlimeFarm;

public sealed partial class GameStageEventHandler
{
    void HearBuildingCommands()
    {
        OnCommand<BM_CampfireToggle>(command =>
            Logic.TryCampfireToggle(command.Building, command.InstanceData).Forget("Lighting a campfire or putting it out"));
        OnCommand<BM_LuminarieStartEvent>(command => Logic.TryLuminarieStartEvent(command.BuildingInstanceID, command.Data));
        OnCommand<BM_CropsStandBuyItem>(command => Logic.TryCropsStandBuyItem(command.CropsStandGoods));
        OnCommand<BM_CropsStandSellItem>(command => Logic.TryCropsStandSellItem(command.CropsStandGoods, command.Inventory));
        OnCommand<BM_CropsStandCallOtherTrader>(command =>
            Logic.TryCropsStandCallOtherTrader(command.MarketData).Forget("Calling a merchant"));
        OnCommand<BM_GreenHouseChangeCrop>(command => Logic.TryGreenHouseChangeCrop(command.InstanceId));
        OnCommand<BM_GreenHouseTakeoutCrop>(command =>
            Logic.TryGreenHouseTakeoutCrop(command.InstanceId).Forget("Taking crops out of a greenhouse"));
        OnCommand<BM_GardenClaimReward>(command => Logic.TryGardenGacha(command.InstanceId).Forget("Taking the gift of a garden"));
        OnCommand<BM_SlimeLaboratoryLevelup>(command => Logic.TrySlimeLaboratoryLevelup(command.LaboratoryItem));
    }
}
