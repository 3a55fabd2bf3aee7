namespace SlimeFarm;

/// <summary>The numbers that both offers share.</summary>
public static class AdoptionAdConst
{
    /// <summary>Game seconds for which an offer stands.</summary>
    public const float MaxRemainCandidateTime = 3600;
}
