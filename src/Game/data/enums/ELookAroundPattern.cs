namespace SlimeFarm;

/// <summary>The manners in which a slime wanders about.</summary>
public enum ELookAroundPattern
{
    FavoirtePlace,
    Quick,
    Cautious,
    Playful,
    Lazy,
    Energetic,
    Explorer,

    /// <summary>Drawn by rare slimes, and walked like <see cref="Quick"/>.</summary>
    FollowMouse,
}
