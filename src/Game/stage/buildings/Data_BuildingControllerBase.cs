namespace SlimeFarm;

/// <summary>Keeps the records of one kind of building, by the instance id of each, and lets them live with the clock.</summary>
public abstract class Data_BuildingControllerBase<T> : Data_ControllerBase<T> where T : Data_BuildingBase, new();
