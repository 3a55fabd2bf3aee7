namespace SlimeFarm;

/// <summary>What the player may click during a lesson.</summary>
public enum TutorialInputMode { None, BlockAll, AllowOnlyIds }
