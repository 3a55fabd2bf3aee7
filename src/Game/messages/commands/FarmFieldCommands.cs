namespace SlimeFarm;

/// <summary>Chooses a place for the next field.</summary>
public sealed record BM_FarmField_BuyPlot : BM_Base;

/// <summary>Chooses a crop for one field, or for all that are empty.</summary>
public sealed record BM_FarmField_Planting(Data_FarmField? target = null, bool IsBulk = false) : BM_Base;

/// <summary>Waters one field, or all.</summary>
public sealed record BM_FarmField_Watering(Data_FarmField? target = null, bool IsBulk = false) : BM_Base;

/// <summary>Harvests one field, or all that are ripe.</summary>
public sealed record BM_FarmField_Harvesting(Data_FarmField? target = null, bool IsBulk = false) : BM_Base;
