namespace SlimeFarm;

/// <summary>
/// What one building remembers beyond its place on the farm. It outlives moves, storage and level-ups, for it hangs on the id.
/// </summary>
public abstract class Data_BuildingBase;
