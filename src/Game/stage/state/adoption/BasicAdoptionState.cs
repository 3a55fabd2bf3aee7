namespace SlimeFarm;

/// <summary>The offer of which the player may simply take one.</summary>
public sealed class BasicAdoptionState : AdoptionOffer
{
    /// <summary>How many he has taken on this farm.</summary>
    public int AdoptionCount { get; set; }
}
