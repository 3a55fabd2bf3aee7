namespace SlimeFarm;

/// <summary>The states of an actor's health. Saves hold the numbers: append, never renumber.</summary>
public enum EHealthType
{
    Normal,
    Dirty,
    SickMild,
    SickSevere,
    Critical,
    Recovered,
    Dead,
    Invincible,
}
