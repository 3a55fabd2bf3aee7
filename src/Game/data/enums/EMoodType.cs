namespace SlimeFarm;

/// <summary>
/// The moods of an actor, 0 to 1. Void and Empty also name what someone feels who feels little.
/// Saves hold the numbers: append, never renumber.
/// </summary>
public enum EMoodType
{
    Neutral,
    Happy,
    Sad,
    Lonely,
    Excited,
    Angry,
    Fearful,
    Bored,
    Void,
    Empty,
}
