namespace SlimeFarm;

/// <summary>A few slimes that look for a home until the next ones come.</summary>
public abstract class AdoptionOffer
{
    public List<AdoptionSlimeData> CandidateSlimes { get; set; } = [];

    /// <summary>Game seconds until the next ones come.</summary>
    public float RemainCandidateTime { get; set; }

    public void Clear()
    {
        CandidateSlimes.Clear();
        RemainCandidateTime = 0;
    }
}
