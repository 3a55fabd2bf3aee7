namespace SlimeFarm;

/// <summary>A record that belongs to no object of the stage: a company of slimes, a gift, a slime that left.</summary>
public abstract class Data_ContentBase;

/// <summary>Keeps the records of one such kind.</summary>
public abstract class Data_ContentControllerBase<T> : Data_ControllerBase<T> where T : Data_ContentBase, new();
