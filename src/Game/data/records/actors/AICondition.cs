namespace SlimeFarm;

/// <summary>One thing that must hold before an actor chooses a plan.</summary>
public sealed partial class AICondition
{
    public ConditionType conditionType { get; set; }

    public ComparisonType comparison { get; set; }

    public float thresholdValue { get; set; }

    public float thresholdMin { get; set; }

    public float thresholdMax { get; set; }

    public EMoodType eMoodType { get; set; }

    public EDayPhase eDayPhase { get; set; }

    public EHealthType eHealthType { get; set; }

    public AICondition Clone() => (AICondition)MemberwiseClone();
}

public enum ConditionType { Always, Energy, Fullness, Mood, Health, Fatigue, DayPhase, GemItemFull }

public enum ComparisonType { Greater, Less, Equal, Between }
