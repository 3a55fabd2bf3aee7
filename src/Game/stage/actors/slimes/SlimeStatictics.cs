using System.Text.Json.Serialization;

namespace SlimeFarm;

/// <summary>What a slime has done and lived through, with a history of the latest things.</summary>
public sealed class SlimeStatictics
{
    /// <summary>Commands that went well, in its whole life.</summary>
    public Dictionary<EBehaviorType, int> BehaviorCount { get; set; } = [];

    public Dictionary<EBuildingType, int> VisitBuildingCount { get; set; } = [];

    public int TotalPettingCountForClick { get; set; }

    public int TotalProduceGemCount { get; set; }

    public Dictionary<EItemType, int> TotalItemDropCount { get; set; } = [];

    public Dictionary<EItemType, int> TotalItemConsumeCount { get; set; } = [];

    /// <summary>Game seconds on a farm.</summary>
    public float LiveTime { get; set; }

    /// <summary>The oldest first.</summary>
    public List<BehaviorHistroy> BehaviorHistories { get; set; } = [];

    public int MaxBehaviorHistroy { get; set; } = 100;

    /// <summary>The history added up.</summary>
    public Dictionary<EBehaviorType, SuccessFailStat> BehaviorWindowCount { get; set; } = [];

    /// <summary>Notes something down; what weighs more says more about the slime.</summary>
    public void AddBehaviorHistory(EBehaviorType behaviorType, bool success, int weightScore)
    {
        var score = Math.Max(1, weightScore);
        BehaviorHistories.Add(new BehaviorHistroy(behaviorType, success, LiveTime, score));
        BehaviorWindowCount[behaviorType] = BehaviorWindowCount.GetValueOrDefault(behaviorType).Add(success, score);
        if (BehaviorHistories.Count > MaxBehaviorHistroy)
            ForgetOldest();
    }

    /// <summary>What went well, or badly, most often of late.</summary>
    public List<(EBehaviorType Type, int Value)> GetTopByCount(bool success, int top) =>
        Rank(stat => success ? stat.SuccessCount : stat.FailCount, top);

    /// <summary>What weighs most of late.</summary>
    public List<(EBehaviorType Type, int Value)> GetTopByScore(bool success, int top) =>
        Rank(stat => success ? stat.SuccessScore : stat.FailScore, top);

    void ForgetOldest()
    {
        var (type, success, _, score) = BehaviorHistories[0];
        BehaviorHistories.RemoveAt(0);
        if (!BehaviorWindowCount.TryGetValue(type, out var stat))
            return;
        stat = stat.Remove(success, score);
        if (stat.TotalCount < 1 && stat.TotalScore < 1)
            BehaviorWindowCount.Remove(type);
        else
            BehaviorWindowCount[type] = stat;
    }

    List<(EBehaviorType Type, int Value)> Rank(Func<SuccessFailStat, int> measure, int top) =>
    [
        .. BehaviorWindowCount
            .Select(entry => (Type: entry.Key, Value: measure(entry.Value)))
            .Where(entry => entry.Value >= 1)
            .OrderByDescending(entry => entry.Value)
            .Take(top),
    ];
}

/// <summary>One thing that a slime did, at a time of its life.</summary>
[JsonConverter(typeof(BehaviorHistoryConverter))]
public readonly record struct BehaviorHistroy(EBehaviorType BehaviorType, bool Success, float Time, int Score = 1);

/// <summary>How often something went well or badly, and how much that weighs.</summary>
public readonly record struct SuccessFailStat(int SuccessCount, int FailCount, int SuccessScore, int FailScore)
{
    public int TotalCount => SuccessCount + FailCount;

    public int TotalScore => SuccessScore + FailScore;

    public SuccessFailStat Add(bool success, int score) => Change(success, 1, Math.Max(1, score));

    public SuccessFailStat Remove(bool success, int score) => Change(success, -1, -Math.Max(1, score));

    SuccessFailStat Change(bool success, int count, int score) => success
        ? this with { SuccessCount = Math.Max(0, SuccessCount + count), SuccessScore = Math.Max(0, SuccessScore + score) }
        : this with { FailCount = Math.Max(0, FailCount + count), FailScore = Math.Max(0, FailScore + score) };
}
