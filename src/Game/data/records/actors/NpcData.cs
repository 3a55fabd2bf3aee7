namespace SlimeFarm;

/// <summary>A helper or a flyer.</summary>
public sealed class NpcData : StageActorData;
