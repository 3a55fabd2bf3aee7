namespace SlimeFarm;

/// <summary>How rare a slime or a gift is. Saves hold the numbers: append, never renumber.</summary>
public enum ERarity
{
    Common,
    Uncommon,
    Rare,
    Epic,
    Legend,
    Mythic,
}
