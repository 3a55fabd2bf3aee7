namespace SlimeFarm;

/// <summary>The parts of a day on the farm. Saves hold the numbers: append, never renumber.</summary>
public enum EDayPhase
{
    Normal,
    Evening,
    Night,
    Dawn,
    None,
}
