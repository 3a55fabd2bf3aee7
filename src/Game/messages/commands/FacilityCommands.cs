namespace SlimeFarm;

/// <summary>Chooses a place for a new building.</summary>
public sealed record BM_FacilityBuy(EBuildingType Type) : BM_Base;

/// <summary>Brings a stored building of a kind back.</summary>
public sealed record BM_FacilityInstall(EBuildingType Type) : BM_Base;

/// <summary>Brings this building back from the store.</summary>
public sealed record BM_FacilityInstallInstance(StagePropBuilding Instance) : BM_Base;

/// <summary>Puts this building into the store.</summary>
public sealed record BM_FacilityUninstallInstance(StagePropBuilding Instance) : BM_Base;

/// <summary>Chooses a new place for this building.</summary>
public sealed record BM_FacilityMoveInstance(StagePropBuilding Instance) : BM_Base;

public sealed record BM_FacilityLevelUpInstance(StagePropBuilding Instance) : BM_Base;
