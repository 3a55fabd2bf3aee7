namespace SlimeFarm;

/// <summary>How near a building stands to the garden: up to 2, 4 and 6 units, or farther.</summary>
public enum EDistanceTier
{
    S,
    A,
    B,
    C,
}
