namespace SlimeFarm;

/// <summary>Rewards whoever plants with a plan: every seventh planting of a field looks back on what grew there.</summary>
public static class PlantingHistory
{
    const int Period = 7, Round = 10, Memory = 12, Recent = 6;
    const int ManyKinds = 5, SomeKinds = 4, LongRun = 4, ManyChanges = 3;

    /// <summary>How many times a harvest's bonus is given, 1 to 4: more for many kinds, much change, or a long run of one crop.</summary>
    /// <param name="history">Every crop that was ever planted there, the oldest first.</param>
    public static int GetBonusMultiple(List<EItemType> history)
    {
        if (history.Count < Round || history.Count % Period != 0)
            return 1;
        var checkpoint = history.Count / Round * Round;
        var recent = history[Math.Max(0, checkpoint - Memory)..checkpoint];
        var kinds = recent.Distinct().Count();
        var score = kinds switch
        {
            >= ManyKinds => CountChanges(recent) >= ManyChanges ? 3 : 2,
            SomeKinds => 1,
            _ => 0,
        };
        if (CountRunAtEnd(history[..checkpoint]) >= LongRun)
            score++;
        return 1 + Math.Min(score, 3);
    }

    static int CountRunAtEnd(List<EItemType> history) => history.AsEnumerable().Reverse().TakeWhile(crop => crop == history[^1]).Count();

    /// <summary>How often the last few plantings changed the crop.</summary>
    static int CountChanges(List<EItemType> recent)
    {
        var changes = 0;
        for (var i = Math.Max(1, recent.Count - Recent + 1); i < recent.Count; i++)
            changes += recent[i] == recent[i - 1] ? 0 : 1;
        return changes;
    }
}
