namespace SlimeFarm;

/// <summary>The offer whose slimes come one by one, each for an advertisement.</summary>
public sealed class AdoptionAdState : AdoptionOffer
{
    public int SpecialAdoptionAdCountToday { get; set; }

    public int RefreshCandidateAdCountToday { get; set; }
}
