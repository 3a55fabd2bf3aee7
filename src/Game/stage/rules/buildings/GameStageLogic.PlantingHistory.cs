namespace SlimeFarm;

/// <summary>Rewards whoever plants with a plan: every seventh planting of a field looks back on what grew there.</summary>
public sealed partial class GameStageLogic
{
    /// <summary>How many times a harvest's bonus is given, 1 to 4: more for many kinds, much change, or a long run of one crop.</summary>
    public static int CalculateBonusMultipleByCropHistory(Data_FarmField farmfield)
    {
        const int Period = 7, Round = 10, Memory = 12, ManyKinds = 5, SomeKinds = 4, LongRun = 4;
        var history = farmfield.HistoryPlotType;
        if (history.Count < Round || history.Count % Period != 0)
            return 1;
        var checkpoint = history.Count / Round * Round;
        var recent = history[Math.Max(0, checkpoint - Memory)..checkpoint].FindAll(static crop => crop != EItemType.None);
        var score = GetUniqueCropCount(recent) switch
        {
            >= ManyKinds => HasRecentAlternatingPattern(recent) ? 3 : 2,
            SomeKinds => 1,
            _ => 0,
        };
        if (GetLastSameCropStreakByCheckpoint(history, checkpoint) >= LongRun)
            score++;
        return 1 + Math.Min(score, 3);
    }

    public static int GetUniqueCropCount(List<EItemType>? recentHistory) => recentHistory?.Distinct().Count() ?? 0;

    /// <summary>How often the same crop was planted in a row, up to the planting with this number.</summary>
    public static int GetLastSameCropStreakByCheckpoint(List<EItemType>? history, int checkpointCount)
    {
        var backwards = history?.Take(checkpointCount).Reverse().ToArray() ?? [];
        return backwards.TakeWhile(crop => crop != EItemType.None && crop == backwards[0]).Count();
    }

    /// <summary>The last six plantings changed the crop more than twice.</summary>
    public static bool HasRecentAlternatingPattern(List<EItemType>? recentHistory)
    {
        var last = recentHistory?.TakeLast(6).ToArray() ?? [];
        return last.Zip(last.Skip(1)).Count(static pair => pair.First != pair.Second) > 2;
    }
}
