namespace SlimeFarm;

/// <summary>A playground and who plays on it.</summary>
public sealed class Data_BuildingPlayground : Data_BuildingSeat;

/// <summary>Keeps the playgrounds. A slime that plays goes on after a load.</summary>
public sealed class Data_BuildingPlaygroundController : Data_BuildingSeatControllerBase<Data_BuildingPlayground>;
