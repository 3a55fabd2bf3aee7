namespace SlimeFarm;

/// <summary>Something on the farm that only looks nice.</summary>
public sealed class StagePropDecoration : StagePropBase;
