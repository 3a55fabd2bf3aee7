namespace SlimeFarm;

/// <summary>Everything that the farm has ever counted.</summary>
public sealed class GameStageDataPlayer_Statistics
{
    public Dictionary<EStatisticsType, long> Stats { get; set; } = [];

    /// <summary>The counter and its new value.</summary>
    public event Action<EStatisticsType, long>? OnStatisticChanged;

    public void Initialize()
    {
        Stats.Clear();
        foreach (var type in Enum.GetValues<EStatisticsType>())
            Stats[type] = 0;
    }

    public long Get(EStatisticsType type) => Stats.GetValueOrDefault(type);

    public int GetInt(EStatisticsType type) => (int)Get(type);

    public void Add(EStatisticsType type, long amount) => Set(type, Get(type) + amount);

    public void Subtract(EStatisticsType type, long amount) => Add(type, -amount);

    public void Set(EStatisticsType type, long value)
    {
        Stats[type] = value;
        OnStatisticChanged?.Invoke(type, value);
    }

    /// <summary>The slime that the tutorial gave away counts as the first one caught.</summary>
    public void OnTutorialAllFinish()
    {
        Stats[EStatisticsType.SlimesCaptured] = 1;
        Stats[EStatisticsType.SlimesCapturedStarGrade1] = 1;
        Stats[EStatisticsType.SlimesRarityCommonCaptured] = 1;
    }

    /// <summary>"25:01:01": the hours go on beyond a day.</summary>
    public string GetFormattedPlayTime()
    {
        var time = TimeSpan.FromMilliseconds(Get(EStatisticsType.TotalPlayTimeSeconds));
        return $"{(int)time.TotalHours:D2}:{time.Minutes:D2}:{time.Seconds:D2}";
    }
}
