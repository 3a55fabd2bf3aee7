namespace SlimeFarm;

/// <summary>The stats of an actor, 0 to 100. Saves hold the numbers: append, never renumber.</summary>
public enum EStatusType
{
    Level,
    EXP,
    Personality,
    Health,
    Energy,
    Fullness,
    Fatigue,
    GrowUpRemains,
    ActionDuration = 1000,
    Intelligence = 1001,
}
