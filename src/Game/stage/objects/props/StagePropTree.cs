namespace SlimeFarm;

/// <summary>A tree on the farm.</summary>
public sealed class StagePropTree : StagePropBase;
