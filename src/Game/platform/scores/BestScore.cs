namespace SlimeFarm;

/// <summary>The best score of one leaderboard, as the preferences keep it.</summary>
readonly record struct BestScore(string Key, bool IsLowBetter)
{
    public bool IsBetter(long score, long than) => IsLowBetter ? score < than : score > than;

    /// <summary>Without a readable best every low score counts, and every high score above 0.</summary>
    public bool IsBeatenBy(long score) =>
        long.TryParse(Services.Get<Preferences>().GetText(Key), out var best) ? IsBetter(score, best) : IsLowBetter || score > 0;

    public void Keep(long score)
    {
        if (IsBeatenBy(score))
            Services.Get<Preferences>().Set(Key, $"{score}");
    }
}
