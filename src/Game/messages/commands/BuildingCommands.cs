namespace SlimeFarm;

/// <summary>Lights a campfire, or puts it out.</summary>
public sealed record BM_CampfireToggle(StagePropBuilding Building, Data_BuildingCampfire InstanceData) : BM_Base;

/// <summary>Calls everybody to the lantern arch and starts its show.</summary>
public sealed record BM_LuminarieStartEvent(int BuildingInstanceID, Data_BuildingLuminarie Data) : BM_Base;

/// <summary>Buys an offer of a merchant.</summary>
public sealed record BM_CropsStandBuyItem(CropsStandGoods CropsStandGoods, GameItemInventory? Inventory) : BM_Base;

/// <summary>Sells a merchant what he wants, out of an inventory.</summary>
public sealed record BM_CropsStandSellItem(CropsStandGoods CropsStandGoods, GameItemInventory Inventory) : BM_Base;

/// <summary>Lets a merchant come at once.</summary>
public sealed record BM_CropsStandCallOtherTrader(MarketData MarketData) : BM_Base;

/// <summary>Lets the player choose what a greenhouse grows.</summary>
public sealed record BM_GreenHouseChangeCrop(int InstanceId) : BM_Base;

/// <summary>Lays out what a greenhouse has grown.</summary>
public sealed record BM_GreenHouseTakeoutCrop(int InstanceId) : BM_Base;

/// <summary>Pays for the next step of a research.</summary>
public sealed record BM_SlimeLaboratoryLevelup(Data_BuildingSlimeLaboratory.SlimeLaboratoryItem LaboratoryItem) : BM_Base;

/// <summary>Takes what a garden has prepared.</summary>
public sealed record BM_GardenClaimReward(int InstanceId) : BM_Base;
