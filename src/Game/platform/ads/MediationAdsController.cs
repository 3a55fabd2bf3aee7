namespace SlimeFarm;

/// <summary>The entry to advertising.</summary>
public static class MediationAdsController
{
    public static bool IsInitialized { get; private set; }

    public static MediationAdsRewardProvider RewardProvider { get; private set; } = new();

    internal static void Reset() => (IsInitialized, RewardProvider) = (false, new());
}
