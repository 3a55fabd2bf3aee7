namespace SlimeFarm;

/// <summary>The manners in which a slime brings a crop to the windmill.</summary>
public enum ECarryingPattern
{
    Efficient,
    Careful,
    Proud,
    Lazy,
    Enthusiastic,
}
