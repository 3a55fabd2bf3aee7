namespace SlimeFarm;

/// <summary>Chooses a place for a new building.</summary>
public sealed record BM_FacilityBuy(EBuildingType _type) : BM_Base;

/// <summary>Brings a stored building of a kind back.</summary>
public sealed record BM_FacilityInstall(EBuildingType _type) : BM_Base;

/// <summary>Chooses a new place for a building of a kind.</summary>
public sealed record BM_FacilityMove(EBuildingType _type) : BM_Base;

/// <summary>Puts a building of a kind into the store.</summary>
public sealed record BM_FacilityUninstall(EBuildingType _type) : BM_Base;

/// <summary>Raises a building of a kind to its next level.</summary>
public sealed record BM_FacilityLevelUp(EBuildingType _type) : BM_Base;

/// <summary>Brings this building back from the store.</summary>
public sealed record BM_FacilityInstallInstance(StagePropBuilding Instance) : BM_Base;

/// <summary>Puts this building into the store.</summary>
public sealed record BM_FacilityUninstallInstance(StagePropBuilding Instance) : BM_Base;

/// <summary>Chooses a new place for this building.</summary>
public sealed record BM_FacilityMoveInstance(StagePropBuilding Instance) : BM_Base;

/// <summary>Raises this building to its next level.</summary>
public sealed record BM_FacilityLevelUpInstance(StagePropBuilding Instance) : BM_Base;
