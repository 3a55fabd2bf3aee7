namespace SlimeFarm;

/// <summary>The manners in which a slime comes to its food.</summary>
public enum EEatingPattern
{
    Direct,
    Observe,
    CircleAndEat,
    JoyfulDance,
    SlowApproach,
    CarryAndEat,
}
