namespace SlimeFarm;

/// <summary>Something worth a small celebration, and its reward.</summary>
public sealed class AchievementData : Record
{
    public List<AchievementCondition> Conditions { get; set; } = [];

    public Dictionary<EItemType, int> ItemRewards { get; set; } = [];

    public List<StageObjectData> ObjectRewards { get; set; } = [];

    public override string TextTable => "Achievement";

    /// <summary>Whether the farm has done it all; one without conditions is never met.</summary>
    public bool ValidateConditions(Func<EStatisticsType, long> statistics) =>
        Conditions.Count > 0 && Conditions.TrueForAll(condition => statistics(condition.StatType) >= condition.TargetValue);

    public string AchievementTitle => LocalizedName();

    public string AchievementDescription => LocalizedDescription();
}

/// <summary>Met when the statistic has reached the target.</summary>
public readonly record struct AchievementCondition(EStatisticsType StatType, long TargetValue);
